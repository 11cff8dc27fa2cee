namespace Pivra.Ble.Permissions;

/// <summary>Lets a <see cref="NativeCallbackReceiver"/> hear the engine's messages.</summary>
internal sealed class NativeCallbackBehaviour : Component, INativeCallbackReceiver
{
    private readonly NativeCallbackReceiver receiver = new();

    public bool TryAddCallbackMethod(string method, Action<string> callback) => receiver.TryAddCallbackMethod(method, callback);

    public void OnNativeMessageReceived(string nativeMessage) => receiver.OnNativeMessageReceived(nativeMessage);
}
