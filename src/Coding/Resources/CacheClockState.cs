namespace Programming;

/// <summary>
/// Decides what leaves a full cache: a hand goes round its slots and halves how often each was used, until it comes to
/// one at 0.
/// </summary>
internal sealed class CacheClockState<T>
{
    private const int Free = -1;

    private readonly T?[] entries;
    private readonly int[] usageCounts;
    private int clock_pointer;

    public CacheClockState(int size)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(size, 1);
        entries = new T?[size];
        usageCounts = new int[size];
        Clear();
    }

    public void Clear()
    {
        Array.Clear(entries);
        Array.Fill(usageCounts, Free);
        clock_pointer = 0;
    }

    public void IncrementUsage(int index)
    {
        var count = unchecked(usageCounts[index] + 1);
        if (count >= 1)
            usageCounts[index] = count;
    }

    /// <summary>Gives the item's slot.</summary>
    public int AddItem(T item, out bool hasEvicted, out T? evicted)
    {
        while (usageCounts[clock_pointer] >= 1)
        {
            usageCounts[clock_pointer] >>= 1;
            MoveClockPointer();
        }

        var slot = clock_pointer;
        hasEvicted = usageCounts[slot] != Free;
        evicted = entries[slot];
        entries[slot] = item;
        usageCounts[slot] = 1;
        MoveClockPointer();
        return slot;
    }

    private void MoveClockPointer() => clock_pointer = (clock_pointer + 1) % entries.Length;
}
