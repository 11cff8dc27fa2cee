namespace Engine.Platform;

/// <summary>
/// Hands out memory in whole pages. To bring a fresh page takes the system longer than it takes to fill it. So they are of the
/// processor's large kind, and the first stay for whoever asks next; only those beyond go back as soon as nobody uses any of them.
/// </summary>
/// <param name="reserved">The most that it can hand out. It costs nothing until it is used.</param>
/// <param name="kept">How much of it stays, in whole large pages.</param>
internal sealed class PageHeap(long reserved, long kept)
{
    private readonly Lock gate = new();
    private readonly Dictionary<nint, long> taken = [];
    private readonly List<(long Start, long End)> free = [(0, reserved)];
    private nint? memory;

    /// <returns>With whatever was there before. Null when all is taken, or where the system has none.</returns>
    public nint? Take(long bytes)
    {
        lock (gate)
        {
            memory ??= ProcessMemory.Reserve(reserved);
            var page = Environment.SystemPageSize;
            var length = (bytes + page - 1) / page * page;

            // The tightest that fits: so large ones stay whole, and fewer fresh pages are needed.
            var place = -1;
            for (var i = 0; i < free.Count; i++)
            {
                var room = free[i].End - free[i].Start;
                if (room >= length && (place < 0 || room < free[place].End - free[place].Start))
                    place = i;
            }

            if (memory is not { } first || place < 0)
                return null;

            var (start, end) = free[place];
            if (start + length == end)
                free.RemoveAt(place);
            else
                free[place] = (start + length, end);
            taken.Add(first + (nint)start, length);
            return first + (nint)start;
        }
    }

    /// <summary>Clears it without touching it: what stays clear takes no memory.</summary>
    public bool TryClear(nint address)
    {
        lock (gate)
        {
            if (!taken.TryGetValue(address, out var length))
                return false;

            ProcessMemory.Discard(address, length);
            return true;
        }
    }

    public void Return(nint address)
    {
        lock (gate)
        {
            taken.Remove(address, out var length);
            var start = (long)(address - memory!.Value);
            var space = Free(start, start + length);
            var first = Math.Max(kept, Math.Max(WholePages(start), WholePages(space.Start + ProcessMemory.LargePageBytes - 1)));
            var end = Math.Min(WholePages(start + length + ProcessMemory.LargePageBytes - 1), WholePages(space.End));
            if (end > first)
                ProcessMemory.Discard(memory.Value + (nint)first, end - first);
        }
    }

    private static long WholePages(long bytes) => bytes / ProcessMemory.LargePageBytes * ProcessMemory.LargePageBytes;

    /// <summary>Spaces stay in order, and those that touch become one.</summary>
    /// <returns>The one that it now belongs to.</returns>
    private (long Start, long End) Free(long start, long end)
    {
        var next = free.FindIndex(space => space.Start >= end);
        next = next < 0 ? free.Count : next;
        if (next < free.Count && free[next].Start == end)
        {
            end = free[next].End;
            free.RemoveAt(next);
        }

        if (next == 0 || free[next - 1].End != start)
            free.Insert(next++, (start, end));
        return free[next - 1] = (free[next - 1].Start, end);
    }
}
