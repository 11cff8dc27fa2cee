namespace Bluetooth.BlueZ;

/// <param name="Bus">The address of the bus on which the daemon is; none for the system's.</param>
/// <param name="Adapter">Such as "hci1"; none for the first.</param>
public sealed record BlueZSettings(string? Bus = null, string? Adapter = null);
