namespace Pivra.Ble.Commands;

/// <summary>Writes each command as one line of text, which a platform's transport hands to the plugin.</summary>
internal abstract class AbstractEngineToNativeBridge : IEngineToNativeBridge
{
    public virtual void SendToNative(string messageName, params IReadOnlyList<Parameter> parameters) =>
        SendMessageToNative(CreateMessage(messageName, parameters));

    public static string CreateMessage(string messageName, params IReadOnlyList<Parameter> parameters) =>
        string.Join('|', parameters.Select(parameter => parameter.Encode()).Prepend(messageName));

    protected abstract void SendMessageToNative(string message);
}
