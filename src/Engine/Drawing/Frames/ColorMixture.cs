using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Drawing.Frames;

/// <summary>A rule for colours in whole numbers. It treats as many pixels at a time as fit into one of the processor's vectors.</summary>
internal readonly struct ColorMixture(in ColorRule rule)
{
    public const int Whole = 256;

    private readonly bool isNone = rule.IsNone;
    private readonly Weights red = new(rule.Mix.M11, rule.Mix.M21, rule.Mix.M31, rule.Add.X);
    private readonly Weights green = new(rule.Mix.M12, rule.Mix.M22, rule.Mix.M32, rule.Add.Y);
    private readonly Weights blue = new(rule.Mix.M13, rule.Mix.M23, rule.Mix.M33, rule.Add.Z);

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Copy(ReadOnlySpan<int> source, Span<int> target)
    {
        var size = Vector<int>.Count;
        var i = 0;
        for (; i <= source.Length - size; i += size)
            Of(new Vector<int>(source[i..])).CopyTo(target[i..]);
        if (i == source.Length)
            return;

        Span<int> rest = stackalloc int[size];
        source[i..].CopyTo(rest);
        Of(new Vector<int>(rest)).CopyTo(rest);
        rest[..(source.Length - i)].CopyTo(target[i..]);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void CopyOver(ReadOnlySpan<int> source, Span<int> target, int opacity)
    {
        var (share, anyColor) = (new Vector<int>(opacity), new Vector<int>(0x00ffffff));
        var from = MemoryMarshal.Cast<int, Vector<int>>(source);
        var to = MemoryMarshal.Cast<int, Vector<int>>(target);
        for (var i = 0; i < from.Length; i++)
        {
            var pixels = from[i];
            if (pixels == Vector<int>.Zero)
                continue;

            var mixed = opacity == Whole ? Of(pixels) : Scaled(Of(pixels), share);
            to[i] = (mixed | anyColor) == Vector<int>.AllBitsSet ? mixed : Over(mixed, to[i]);
        }

        var rest = source[(from.Length * Vector<int>.Count)..];
        if (rest.IsEmpty)
            return;

        Span<int> last = stackalloc int[Vector<int>.Count];
        Span<int> under = stackalloc int[Vector<int>.Count];
        rest.CopyTo(last);
        target[^rest.Length..].CopyTo(under);
        Over(Scaled(Of(new Vector<int>(last)), share), new Vector<int>(under)).CopyTo(last);
        last[..rest.Length].CopyTo(target[^rest.Length..]);
    }

    /// <summary>Rounds as Skia does.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector<int> Over(Vector<int> pixels, Vector<int> under) => pixels + Scaled(under, new Vector<int>(Whole) - (pixels >>> 24));

    /// <param name="share">Of <see cref="Whole"/>.</param>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector<int> Scaled(Vector<int> pixels, Vector<int> share)
    {
        var (channels, shares, low) = (Vector.AsVectorUInt16(pixels), Vector.AsVectorUInt16(share | share << 16), new Vector<ushort>(0xff));
        return Vector.AsVectorInt32(((channels & low) * shares >>> 8) | ((channels >>> 8) * shares & ~low));
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Vector<int> Of(Vector<int> pixels)
    {
        if (isNone)
            return pixels;

        var channel = new Vector<int>(0xff);
        var (r, g, b, a) = (pixels >>> 16 & channel, pixels >>> 8 & channel, pixels & channel, pixels >>> 24);
        return a << 24 | red.Of(r, g, b, a) << 16 | green.Of(r, g, b, a) << 8 | blue.Of(r, g, b, a);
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
