namespace Pivra.Ble.Permissions;

/// <summary>Takes the answers of native plugins and hands each to the callback of its id.</summary>
public interface INativeCallbackReceiver
{
    /// <returns>False when the id has a callback already, which then stays.</returns>
    bool TryAddCallbackMethod(string method, Action<string> callback);

    /// <param name="nativeMessage">The id, a vertical bar, and the argument.</param>
    void OnNativeMessageReceived(string nativeMessage);
}
