namespace Bluetooth;

/// <summary>Named as the app reads them.</summary>
public enum ConnectionState
{
    Disconnected,
    Connecting,
    Connected,
}
