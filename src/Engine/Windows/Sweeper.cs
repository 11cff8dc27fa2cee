namespace Engine.Windows;

/// <summary>
/// Collects young garbage in a frame that has time to spare. Left to itself, the collector comes in the frames that make
/// the most, and those are the longest already.
/// </summary>
internal sealed class Sweeper
{
    /// <summary>Half of what the program lets gather before the collector comes by itself.</summary>
    private const long BytesWorthSweeping = 2_000_000;

    private static readonly TimeSpan ShortFrame = TimeSpan.FromMilliseconds(5);

    private int collections;
    private long allocatedBefore;

    public void EndFrame(TimeSpan took)
    {
        var allocated = GC.GetTotalAllocatedBytes();
        if (GC.CollectionCount(0) != collections)
            (collections, allocatedBefore) = (GC.CollectionCount(0), allocated);
        else if (took < ShortFrame && allocated - allocatedBefore > BytesWorthSweeping)
            GC.Collect(0);
    }
}
