namespace KivoDeviceSDK;

/// <summary>All modes of an IO device.</summary>
public sealed class KivoAttachedIOModeInformation(
    int[]? inputModes,
    int[]? outputModes,
    int[][]? allowedModeCombinations,
    uint[]? allowedModeCombinationMasks,
    int modeCount,
    KivoModeInformation?[]? attachedIOModeInformation)
{
    /// <summary>The modes that can be read.</summary>
    public int[]? InputModes { get; } = inputModes;

    /// <summary>The modes that can be written.</summary>
    public int[]? OutputModes { get; } = outputModes;

    /// <summary>The sets of modes that can be reported together; none for a device that can't combine any.</summary>
    public int[][]? AllowedModeCombinations { get; } = allowedModeCombinations;

    /// <summary>The same sets, with a bit for each mode.</summary>
    public uint[]? AllowedModeCombinationMasks { get; } = allowedModeCombinationMasks;

    public int ModeCount { get; } = modeCount;

    /// <summary>By mode number, with gaps where the hub described none.</summary>
    public KivoModeInformation?[]? AttachedIOModeInformation { get; } = attachedIOModeInformation;

    public KivoModeInformation? ModeInformationForName(string name)
    {
        foreach (var mode in AttachedIOModeInformation ?? [])
        {
            if (mode?.Name == name)
                return mode;
        }

        return null;
    }

    public KivoModeInformation? ModeInformationForModeNumber(int modeNumber)
    {
        foreach (var mode in AttachedIOModeInformation ?? [])
        {
            if (mode?.Number == modeNumber)
                return mode;
        }

        return null;
    }

    public static string ArrayValuesToString(int[]? values) =>
        values is { Length: > 0 } ? string.Join(", ", values) : "NotExist/Empty";

    public override string ToString() =>
        $"[KivoAttachedIOModeInformation: InputModes={ArrayValuesToString(InputModes)}, "
        + $"OutputModes={ArrayValuesToString(OutputModes)}, ModeCount={ModeCount}]";

    public sealed class Builder
    {
        public int[]? InputModes { get; set; }

        public int[]? OutputModes { get; set; }

        public int[][]? AllowedModeCombinations { get; set; }

        public uint[]? AllowedModeCombinationMasks { get; set; }

        public int ModeCount { get; set; }

        public KivoModeInformation?[]? AttachedIOModeInformation { get; set; }

        public KivoAttachedIOModeInformation Build() => new(
            InputModes,
            OutputModes,
            AllowedModeCombinations,
            AllowedModeCombinationMasks,
            ModeCount,
            AttachedIOModeInformation);
    }
}
