using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>Sees to it that memory which the program has freed goes back to the system.</summary>
public static unsafe class ProcessMemory
{
    internal const int LargePageBytes = 2 << 20;

    // The numbers of mallopt's options.
    private const int TrimThreshold = -1;
    private const int MapThreshold = -3;
    private const int MostArenas = -8;

    private const int ReadAndWrite = 0x3;
    private const int PrivateAndUncounted = 0x4022;

    // Advice about a range of memory.
    private const int NotNeeded = 4;
    private const int InLargePages = 14;

    /// <summary>As much as the program lets gather between two collections of young garbage; none where it leaves that to the runtime.</summary>
    private static readonly int YoungBytes = int.TryParse(AppContext.GetData("System.GC.Gen0Size") as string, out var bytes) ? bytes : 0;

    private static readonly delegate* unmanaged<nint, nuint, int, int, int, nint, nint> MapPages = (delegate* unmanaged<nint, nuint, int, int, int, nint, nint>)Find("mmap");
    private static readonly delegate* unmanaged<nint, nuint, int, int> AdvisePages = (delegate* unmanaged<nint, nuint, int, int>)Find("madvise");

    /// <summary>
    /// Call it first of all. Left alone, the GNU C library has a heap for each thread, and large pictures that
    /// come and go leave holes in them that nothing fills.
    /// </summary>
    public static void KeepLean()
    {
        var setOption = (delegate* unmanaged<int, int, int>)Find("mallopt");
        if (setOption == null)
            return;

        // Above this size a block is mapped by itself, which is slow to fill. The layers of a frame's bands stay below it.
        setOption(MapThreshold, 640 << 10);
        setOption(TrimThreshold, 2 << 20);
        setOption(MostArenas, 1);
    }

    /// <summary>Collects all garbage, with the native objects that hang on it, and hands back the empty parts of both heaps.</summary>
    internal static void GiveBack()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        Task.Run(static () =>
        {
            GC.WaitForPendingFinalizers();
            var trim = (delegate* unmanaged<nuint, int>)Find("malloc_trim");
            if (trim != null)
                trim(0);
            BringYoungHeap();
        });
    }

    /// <summary>
    /// Fills the part of the heap where new objects go, and empties it. Its pages went back to the system with the rest, and
    /// the first frames that come next would lose milliseconds while each of them returned.
    /// </summary>
    private static void BringYoungHeap()
    {
        const int piece = 8000;
        for (var filled = 0; filled < YoungBytes; filled += piece)
            GC.KeepAlive(new byte[piece]);
        GC.Collect(0);
    }

    /// <summary>
    /// A range of addresses, which costs next to nothing until it is used, and then comes in large pages where the system has any.
    /// Null where there is none to be had.
    /// </summary>
    internal static nint? Reserve(long bytes)
    {
        var address = MapPages == null || AdvisePages == null ? -1 : MapPages(0, (nuint)(bytes + LargePageBytes), ReadAndWrite, PrivateAndUncounted, -1, 0);
        if (address == -1)
            return null;

        var first = (address + LargePageBytes - 1) / LargePageBytes * LargePageBytes;
        AdvisePages(first, (nuint)bytes, InLargePages);
        return first;
    }

    /// <summary>Hands whole pages of a reserved range back. Whoever uses them again finds them empty.</summary>
    internal static void Discard(nint address, long bytes) => AdvisePages(address, (nuint)bytes, NotNeeded);

    /// <returns>Zero with another C library.</returns>
    private static nint Find(string function) =>
        NativeLibrary.TryLoad("libc.so.6", out var library) && NativeLibrary.TryGetExport(library, function, out var address) ? address : 0;
}
