namespace Pivra.Ble.Events;

/// <summary>Where the plugin's lines arrive, as messages to the object of this name.</summary>
public sealed class NativeBleMessageReceiver : Component
{
    public event Action<string> MessageReceived = delegate { };

    public void OnMessageReceived(string message) => MessageReceived(message);
}
