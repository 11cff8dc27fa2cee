namespace KivoDeviceSDK;

/// <summary>The modes that a port reports together.</summary>
public sealed class KivoInputFormatCombined(
    int portID, int combinationIndex, bool multiUpdateEnabled, int[] modeDataSetCombinations, ModeDataSet[] modeDataSets)
{
    /// <summary>The place among <see cref="KivoAttachedIOModeInformation.AllowedModeCombinations"/>.</summary>
    public int CombinationIndex { get; } = combinationIndex;

    public int PortID { get; } = portID;

    public bool MultiUpdateEnabled { get; } = multiUpdateEnabled;

    /// <summary>The modes of the allowed combination, be they reported or not.</summary>
    public int[] ModeDataSetCombinations { get; } = modeDataSetCombinations;

    /// <summary>What is reported, in the order in which a message carries it.</summary>
    public ModeDataSet[] ModeDataSets { get; } = modeDataSets;

    public override string ToString() =>
        $"[KivoInputFormatCombined: CombinationIndex={CombinationIndex}, PortID={PortID}, "
        + $"MultiUpdateEnabled={MultiUpdateEnabled}, "
        + $"ModeDataSetCombinations={string.Join(", ", ModeDataSetCombinations)}]";
}
