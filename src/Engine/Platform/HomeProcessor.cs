using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>
/// The processor at which a thread sleeps, one for each. Woken there, it runs at once. Left to itself, Linux in a virtual machine
/// takes sleeping processors for busy ones, and lets some of the threads that wake together queue up for milliseconds.
/// </summary>
internal sealed class HomeProcessor
{
    private readonly ulong own;

    private HomeProcessor(int number) => own = 1UL << number;

    private static ulong Usable { get; } = FindUsable();

    /// <summary>One for each processor that the program may use; none where the system places threads well, or there are many.</summary>
    public static IEnumerable<HomeProcessor> All(int most) => BitOperations.PopCount(Usable) <= most
        ? Enumerable.Range(0, 64).Where(static number => (Usable >> number & 1) != 0).Select(static number => new HomeProcessor(number))
        : [];

    /// <summary>Whether the calling thread runs there.</summary>
    public bool IsHere() => own == 1UL << GetProcessor();

    /// <summary>Brings the calling thread there before it sleeps.</summary>
    public void Enter() => SetProcessors(0, sizeof(ulong), own);

    /// <summary>Lets the calling thread go wherever there is room.</summary>
    public void Leave() => SetProcessors(0, sizeof(ulong), Usable);

    private static ulong FindUsable() =>
        OperatingSystem.IsLinux() && GetProcessors(0, sizeof(ulong), out var usable) >= 0 && BitOperations.PopCount(usable) == Environment.ProcessorCount ? usable : 0;

    [DllImport("libc", EntryPoint = "sched_getcpu")]
    private static extern int GetProcessor();

    [DllImport("libc", EntryPoint = "sched_getaffinity")]
    private static extern int GetProcessors(int thread, nint size, out ulong processors);

    [DllImport("libc", EntryPoint = "sched_setaffinity")]
    private static extern int SetProcessors(int thread, nint size, in ulong processors);
}
