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

    /// <summary>All its pages come in one go, which is quicker than a fault for each.</summary>
    private const int Populated = 0x8000;

    private static readonly delegate* unmanaged<nint, nuint, int, int, int, nint, nint> MapPages = (delegate* unmanaged<nint, nuint, int, int, int, nint, nint>)Find("mmap");
    private static readonly delegate* unmanaged<nint, nuint, int> UnmapPages = (delegate* unmanaged<nint, nuint, int>)Find("munmap");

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
        });
    }

    /// <summary>Memory beside the heap, which <see cref="Unmap"/> hands back whole. Null where there is none to be had.</summary>
    internal static nint? Map(long bytes)
    {
        var address = MapPages == null ? -1 : MapPages(0, (nuint)bytes, ReadAndWrite, PrivateAndAnonymous | Populated, -1, 0);
        return address == -1 ? null : address;
    }

    internal static void Unmap(nint address, long bytes) => UnmapPages(address, (nuint)bytes);

    /// <returns>Zero with another C library.</returns>
    private static nint Find(string function) =>
        NativeLibrary.TryLoad("libc.so.6", out var library) && NativeLibrary.TryGetExport(library, function, out var address) ? address : 0;
}
