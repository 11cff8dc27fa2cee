namespace Pivra.Ble;

/// <summary>How the plugin makes sure that a connected device got its packets.</summary>
public enum SendStrategy
{
    NoAck = 0,
    SoftAck = 1,
    HardAck = 2,
}
