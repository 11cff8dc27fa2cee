namespace Bluetooth;

public enum RadioState
{
    /// <summary>It is still being looked for; the app is told nothing meanwhile.</summary>
    Unknown,
    Missing,
    Off,
    On,
}
