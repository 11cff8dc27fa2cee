namespace Pivra.Ble;

/// <summary>What the plugin's queue may not do with a packet that waits to be written.</summary>
[Flags]
public enum SendFlags
{
    None = 0,
    NonReplaceable = 1,
    NonOvertaking = 2,
}
