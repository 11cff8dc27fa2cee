namespace StandIns.Ble;

/// <summary>Named as the app reads them.</summary>
internal enum ConnectionState
{
    Disconnected,
    Connecting,
    Connected,
}
