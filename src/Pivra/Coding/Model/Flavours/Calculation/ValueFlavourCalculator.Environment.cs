namespace Programming;

public static partial class ValueFlavourCalculator
{
    /// <summary>What has been worked out since blocks were last connected or parted.</summary>
    private sealed class Environment
    {
        public Dictionary<IParameter, ValueFlavour?> Phase1Results { get; } = [];

        public Dictionary<IDataBlock, ValueFlavour?> Phase2Results { get; } = [];

        public Dictionary<IParameter, ValueFlavour?> Phase3Results { get; } = [];

        public void Clear()
        {
            Phase1Results.Clear();
            Phase2Results.Clear();
            Phase3Results.Clear();
        }
    }
}
