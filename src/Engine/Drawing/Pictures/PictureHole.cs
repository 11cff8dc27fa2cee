using SkiaSharp;

namespace Engine.Drawing.Pictures;

/// <summary>
/// The middle of a large sliced picture, where that is of one colour. It has no pixels, but is filled when the picture is drawn:
/// a panel as large as the screen takes no more memory and time than its border.
/// </summary>
internal static class PictureHole
{
    /// <summary>A smaller picture is copied sooner than it is put together.</summary>
    private const int LeastPixels = 150_000;

    /// <returns>The same size, with a hole if the picture may have one.</returns>
    public static PictureSize CutInto(in PictureKey key, PictureSize size)
    {
        var (border, scale) = (key.Border, size.BorderScale);
        var hole = new SKRectI(
            (int)MathF.Round(border.Left * scale.X), (int)MathF.Round(border.Top * scale.Y),
            size.Width - (int)MathF.Round(border.Right * scale.X), size.Height - (int)MathF.Round(border.Bottom * scale.Y));
        var isWithin = hole is { Left: > 0, Top: > 0, Width: > 0, Height: > 0 } && hole.Right < size.Width && hole.Bottom < size.Height;
        var isWorthIt = isWithin && (long)hole.Width * hole.Height >= LeastPixels;
        return isWorthIt && key.Shading == null && Recoloring.CanApply(key.Colors) && PlainColor(key) != null ? size with { Hole = hole } : size;
    }

    /// <summary>What to fill it with.</summary>
    public static unsafe SKColor ColorOf(in PictureKey key)
    {
        var pixel = (uint)PlainColor(key)!.Value;
        Recoloring.Apply(key.Colors, (nint)(&pixel), (nint)(&pixel), 1);
        return new SKColor(pixel);
    }

    private static SKColor? PlainColor(in PictureKey key) =>
        key.Texture is VectorTexture drawing && key.Part == PictureKey.Of(drawing).Part ? drawing.ColorWithin(key.Border) : null;
}
