using System.Numerics;
using System.Runtime.CompilerServices;
using Engine.Platform;

namespace Engine.Drawing;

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

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Apply(in ColorRule rule, ReadOnlySpan<int> source, Span<int> target)
    {
        var (mix, add) = rule;
        var toRed = new Weights(mix.M11, mix.M21, mix.M31, add.X);
        var toGreen = new Weights(mix.M12, mix.M22, mix.M32, add.Y);
        var toBlue = new Weights(mix.M13, mix.M23, mix.M33, add.Z);
        var channel = new Vector<int>(0xff);
        Span<int> rest = stackalloc int[Vector<int>.Count];
        for (var i = 0; i < source.Length; i += rest.Length)
        {
            var isWhole = i + rest.Length <= source.Length;
            if (!isWhole)
                source[i..].CopyTo(rest);

            var pixels = new Vector<int>(isWhole ? source[i..] : rest);
            var (r, g, b, a) = (pixels >>> 16 & channel, pixels >>> 8 & channel, pixels & channel, pixels >>> 24);
            (a << 24 | toRed.Of(r, g, b, a) << 16 | toGreen.Of(r, g, b, a) << 8 | toBlue.Of(r, g, b, a)).CopyTo(isWhole ? target[i..] : rest);
            if (!isWhole)
                rest[..(source.Length - i)].CopyTo(target[i..]);
        }
    }

    /// <summary>How much of each channel goes into a new one, in whole numbers.</summary>
    private readonly struct Weights(float red, float green, float blue, float constant)
    {
        private const int FractionBits = 12;

        private readonly Vector<int> red = Fixed(red);
        private readonly Vector<int> green = Fixed(green);
        private readonly Vector<int> blue = Fixed(blue);
        private readonly Vector<int> constant = Fixed(constant);

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public Vector<int> Of(Vector<int> r, Vector<int> g, Vector<int> b, Vector<int> a)
        {
            var sum = (r * red) + (g * green) + (b * blue) + (a * constant) + new Vector<int>(1 << (FractionBits - 1));
            return Vector.Min(Vector.Max(sum >> FractionBits, Vector<int>.Zero), a);
        }

        private static Vector<int> Fixed(float weight) => new((int)MathF.Round(Math.Clamp(weight, -255, 255) * (1 << FractionBits)));
    }
}
