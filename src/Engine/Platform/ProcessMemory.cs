using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>Sees to it that memory which the program has freed goes back to the system.</summary>
public static unsafe class ProcessMemory
{
    // The numbers of mallopt's options.
    private const int TrimThreshold = -1;
    private const int MapThreshold = -3;
    private const int MostArenas = -8;

    private const int ReadAndWrite = 0x3;
    private const int PrivateAndAnonymous = 0x22;

    /// <summary>An advice to bring all pages in one go, which is quicker than a fault for each.</summary>
    private const int ComeNow = 23;

    private const int Leave = 4;

    /// <summary>As much as the program lets gather between two collections of young garbage; none where it leaves that to the runtime.</summary>
    private static readonly int YoungBytes = int.TryParse(AppContext.GetData("System.GC.Gen0Size") as string, out var bytes) ? bytes : 0;

    private static readonly delegate* unmanaged<nint, nuint, int, int, int, nint, nint> MapPages = (delegate* unmanaged<nint, nuint, int, int, int, nint, nint>)Find("mmap");
    private static readonly delegate* unmanaged<nint, nuint, int> UnmapPages = (delegate* unmanaged<nint, nuint, int>)Find("munmap");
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
    /// Memory beside the heap, which <see cref="Unmap"/> hands back whole. Null where there is none to be had. It costs next to
    /// nothing until it is filled: see <see cref="Populate"/>.
    /// </summary>
    internal static nint? Map(long bytes)
    {
        var address = MapPages == null ? -1 : MapPages(0, (nuint)bytes, ReadAndWrite, PrivateAndAnonymous, -1, 0);
        return address == -1 ? null : address;
    }

    /// <summary>Whoever is about to fill mapped memory calls this first, best on another thread than the main one. Other memory stays as it is.</summary>
    internal static void Populate(nint address, long bytes)
    {
        if (address % Environment.SystemPageSize == 0)
            Advise(address, bytes, ComeNow);
    }

    /// <summary>On another thread, since it takes the system a millisecond for a picture of the screen's size.</summary>
    internal static void Unmap(nint address, long bytes) =>
        ThreadPool.UnsafeQueueUserWorkItem(
            static pages =>
            {
                Advise(pages.Address, pages.Bytes, Leave);
                UnmapPages(pages.Address, (nuint)pages.Bytes);
            },
            (Address: address, Bytes: bytes),
            preferLocal: false);

    /// <summary>In pieces, since the system maps no memory for other threads meanwhile.</summary>
    private static void Advise(nint address, long bytes, int advice)
    {
        const long atOnce = 128 << 10;
        for (var done = 0L; AdvisePages != null && done < bytes; done += atOnce)
            AdvisePages(address + (nint)done, (nuint)Math.Min(atOnce, bytes - done), advice);
    }

    /// <returns>Zero with another C library.</returns>
    private static nint Find(string function) =>
        NativeLibrary.TryLoad("libc.so.6", out var library) && NativeLibrary.TryGetExport(library, function, out var address) ? address : 0;
}
