namespace Pivra.Ble.Permissions;

internal sealed class NativeCallbackReceiver : INativeCallbackReceiver
{
    /// <summary>Plugins send their messages to the object of this name.</summary>
    public const string ObjectName = "NativeCallbackReceiver";

    public const char Separator = '|';

    private readonly Dictionary<string, Action<string>> callbacks = [];

    public bool TryAddCallbackMethod(string method, Action<string> callback) => callbacks.TryAdd(method, callback);

    public void OnNativeMessageReceived(string nativeMessage)
    {
        var parts = nativeMessage.Split(Separator, 2);
        if (callbacks.TryGetValue(parts[0], out var callback))
            callback?.Invoke(parts.ElementAtOrDefault(1) ?? "");
    }
}
