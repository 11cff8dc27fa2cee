using Engine.Drawing.Frames;
using Engine.Platform;

namespace Engine.Drawing.Pictures;

/// <summary>Works a rule for colours into pixels, many at a time: several times as fast as Skia's filter.</summary>
internal static unsafe class Recoloring
{
    /// <summary>What one core takes at a time.</summary>
    private const int Share = 1 << 17;

    /// <summary>
    /// Pixels are stored multiplied by their opacity. A rule that neither reads nor changes the opacity can work on them
    /// as they are.
    /// </summary>
    public static bool CanApply(in ColorRule rule) => rule is { Mix: { M14: 0, M24: 0, M34: 0, M41: 0, M42: 0, M43: 0, M44: 1 }, Add.W: 0 };

    public static void Apply(in ColorRule rule, nint source, nint target, int count)
    {
        if (count < 2 * Share)
            Apply(rule, new ReadOnlySpan<int>((void*)source, count), new Span<int>((void*)target, count));
        else
            ApplyOnAllCores(rule, source, target, count);
    }

    private static void ApplyOnAllCores(ColorRule rule, nint source, nint target, int count) => FrameThreads.All.Share((count + Share - 1) / Share, part =>
    {
        var (first, length) = (part * Share, Math.Min(Share, count - (part * Share)));
        Apply(rule, new ReadOnlySpan<int>((int*)source + first, length), new Span<int>((int*)target + first, length));
    });

    private static void Apply(in ColorRule rule, ReadOnlySpan<int> source, Span<int> target) => new ColorMixture(rule).Copy(source, target);
}
