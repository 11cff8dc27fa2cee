namespace Pivra.Ble;

/// <summary>What the plugin's queue may not do with a packet that waits to be written.</summary>
[Flags]
public enum SendFlags
{
    None = 0,

    /// <summary>It isn't dropped for later ones. It leaves before those that may be, and these are dropped for it.</summary>
    NonReplaceable = 1,
    NonOvertaking = 2,
}
