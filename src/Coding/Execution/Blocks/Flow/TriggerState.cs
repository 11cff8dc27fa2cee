namespace Programming.AtomicBlocks;

/// <summary>What an edge trigger remembers of its condition.</summary>
internal sealed class TriggerState
{
    /// <summary>A condition that is true from the first must be false once before it counts.</summary>
    private bool lastValue = true;

    public bool DetectEdge(bool newValue)
    {
        var isEdge = newValue && !lastValue;
        lastValue = newValue;
        return isEdge;
    }
}
