namespace StandIns.Hubs.Devices;

/// <summary>A kind of device with its modes, which go by their place in the list.</summary>
internal sealed record IoKind(IoType Type, params IoMode[] Modes)
{
    public static Version Hardware { get; } = new(1, 0, 0, 0);

    public static Version Firmware { get; } = new(1, 0, 0, 0);

    public bool IsMotor { get; init; }

    /// <summary>Modes that can be reported together, a bit for each.</summary>
    public IReadOnlyList<int> Combinations { get; init; } = [];
}
