using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing.Pictures;

/// <summary>The pixels a picture takes on the screen, and how many of them one of its own pixels takes in its unstretched border.</summary>
internal readonly record struct PictureSize(int Width, int Height, Vector2 BorderScale = default)
{
    /// <summary>What of it has no pixels: see <see cref="PictureHole"/>.</summary>
    public SKRectI Hole { get; init; }

    public long Bytes => 4 * (((long)Width * Height) - ((long)Hole.Width * Hole.Height));

    public static PictureSize Of(Vector2 pixels, Vector2 borderScale = default) =>
        new((int)MathF.Max(1, MathF.Round(pixels.X)), (int)MathF.Max(1, MathF.Round(pixels.Y)), borderScale);

    /// <summary>Whether the border would hardly look different if this one were stretched to the other.</summary>
    public bool IsNear(PictureSize other) =>
        BorderScale == other.BorderScale && Math.Abs(other.Width - Width) <= Width / 16 && Math.Abs(other.Height - Height) <= Height / 16;

    /// <summary>Whether the other is this one scaled alike in all measures, as when a whole view is zoomed, apart from rounding to whole pixels.</summary>
    public bool IsScaled(PictureSize other)
    {
        var zoom = (float)other.Width / Width;
        var rounding = 2f / Math.Min(Math.Min(Width, Height), Math.Min(other.Width, other.Height));
        return MathF.Abs(Height * zoom / other.Height - 1) <= rounding
            && Vector2.Distance(BorderScale * zoom, other.BorderScale) <= rounding * other.BorderScale.Length();
    }
}
