namespace StandIns.Hubs.Devices;

/// <summary>A kind of device with its modes, which go by their place in the list.</summary>
internal sealed record IoKind(IoType Type, params IoMode[] Modes)
{
    /// <summary>
    /// No real device has it. Raise its last number with each change of the modes: apps keep what a device has told, and go by
    /// it for all of the same kind and revision.
    /// </summary>
    public static Version Revision { get; } = new(7, 9, 99, 1);

    public bool IsMotor { get; init; }

    /// <summary>Modes that can be reported together, a bit for each.</summary>
    public IReadOnlyList<int> Combinations { get; init; } = [];
}
