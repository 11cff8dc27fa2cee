using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A change of colours that treats every pixel alike: a mix of its channels plus a constant colour.</summary>
public readonly record struct ColorRule(Matrix4x4 Mix, Vector4 Add)
{
    private static readonly Vector3 Brightness = new(0.2126f, 0.7152f, 0.0722f);

    public static ColorRule None { get; } = new(Matrix4x4.Identity, Vector4.Zero);

    public bool IsNone => this == None;

    /// <summary>What it makes of the picture's opacity.</summary>
    public float Alpha => Mix.M44;

    public static ColorRule Multiply(Color color) => new(new Matrix4x4(color.R, 0, 0, 0, 0, color.G, 0, 0, 0, 0, color.B, 0, 0, 0, 0, color.A), Vector4.Zero);

    public static ColorRule Plus(Color color) => new(Matrix4x4.Identity, color);

    /// <summary>0 leaves shades of grey, 1 leaves the colours as they are.</summary>
    public static ColorRule Saturate(float level)
    {
        var grey = Brightness * (1 - level);
        return new ColorRule(
            new Matrix4x4(grey.X + level, grey.X, grey.X, 0, grey.Y, grey.Y + level, grey.Y, 0, grey.Z, grey.Z, grey.Z + level, 0, 0, 0, 0, 1),
            Vector4.Zero);
    }

    /// <summary>One colour everywhere; only the picture's outline is left of it.</summary>
    public static ColorRule Silhouette(Color color) => new(new Matrix4x4(0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, color.A), color.WithAlpha(0));

    /// <summary>Colours in place of channels: pure red, green and blue become the first three, black the last, and mixtures are mixed alike.</summary>
    public static ColorRule Repaint(Color red, Color green, Color blue, Color black)
    {
        var (r, g, b) = (red - black, green - black, blue - black);
        return new ColorRule(new Matrix4x4(r.R, r.G, r.B, 0, g.R, g.G, g.B, 0, b.R, b.G, b.B, 0, 0, 0, 0, 1), black.WithAlpha(0));
    }

    public ColorRule Then(ColorRule next) => new(Mix * next.Mix, Vector4.Transform(Add, next.Mix) + next.Add);

    /// <summary>The same colours, with the picture's own opacity.</summary>
    public ColorRule Opaque() => this with { Mix = Mix with { M44 = 1 } };

    public Color Apply(Color color) => Vector4.Transform(color, Mix) + Add;

    public bool Equals(ColorRule other) => Bytes(in this).SequenceEqual(Bytes(in other));

    public override int GetHashCode()
    {
        var hash = new HashCode();
        hash.AddBytes(Bytes(in this));
        return hash.ToHashCode();
    }

    internal SKColorFilter? ToFilter() => IsNone
        ? null
        : SKColorFilter.CreateColorMatrix(
        [
            Mix.M11, Mix.M21, Mix.M31, Mix.M41, Add.X,
            Mix.M12, Mix.M22, Mix.M32, Mix.M42, Add.Y,
            Mix.M13, Mix.M23, Mix.M33, Mix.M43, Add.Z,
            Mix.M14, Mix.M24, Mix.M34, Mix.M44, Add.W,
        ]);

    private static ReadOnlySpan<byte> Bytes(in ColorRule rule) => MemoryMarshal.AsBytes(new ReadOnlySpan<ColorRule>(in rule));
}
