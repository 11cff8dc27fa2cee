using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Drawing.Frames;

/// <summary>Stands for values in their order: other values give another fingerprint.</summary>
internal readonly record struct Fingerprint(ulong Bits)
{
    private const ulong Scatter = 0x9e3779b97f4a7c15;

    private static long issued;

    /// <summary>For a thing that never changes, in place of all its values.</summary>
    public static Fingerprint Unique() => default(Fingerprint).And(Interlocked.Increment(ref issued));

    public Fingerprint And(Fingerprint other) => new((BitOperations.RotateLeft(Bits, 29) + other.Bits + 1) * Scatter);

    /// <typeparam name="T">Made of fields of four or eight bytes, without gaps.</typeparam>
    public Fingerprint And<T>(in T value) where T : unmanaged
    {
        var result = this;
        foreach (var word in MemoryMarshal.Cast<T, uint>(new ReadOnlySpan<T>(in value)))
            result = result.And(new Fingerprint(word));
        return result;
    }
}
