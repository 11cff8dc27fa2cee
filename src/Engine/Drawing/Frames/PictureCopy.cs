using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Engine.Drawing.Frames;

/// <summary>A picture that is scaled, coloured and made translucent only while it is copied onto the frame.</summary>
/// <param name="Plain">The picture without those colours.</param>
/// <param name="Opaque">Where the picture is opaque, if that is known.</param>
internal readonly record struct PictureCopy(PixelBuffer Plain, ColorRule Colors, OpaqueRuns? Opaque)
{
    public float Opacity { get; init; }

    /// <summary>Where all of the picture lies on the frame.</summary>
    public SKRectI Place { get; init; }

    /// <summary>−1 along an axis that shows it backwards.</summary>
    public Vector2 Mirror { get; init; }

    /// <summary>Whether it is made of its nearest pixels in another size than its own, and not smoothed.</summary>
    public bool IsRough { get; init; }

    /// <inheritdoc cref="FrameStep.FindHidden"/>
    public (int Left, int Right) FindHidden(int top, int bottom) => Opaque != null && Opacity >= 1 ? Opaque.Find(Place, Mirror, top, bottom) : default;

    /// <param name="part">What is to be copied of the place where it lies.</param>
    [SkipLocalsInit]
    public unsafe void Draw(PixelBuffer frame, SKRectI part)
    {
        var mixture = new ColorMixture(Colors);
        var share = (int)MathF.Round(ColorMixture.Whole * Opacity);
        if (Place.Width == Plain.Width && Place.Height == Plain.Height && Mirror == Vector2.One)
        {
            for (var y = part.Top; y < part.Bottom; y++)
                mixture.CopyOver(Plain.Row(y - Place.Top).Slice(part.Left - Place.Left, part.Width), frame.Row(y).Slice(part.Left, part.Width), share);
            return;
        }

        var room = stackalloc int[ScaledRows.Room];
        for (var left = part.Left; left < part.Right; left += ScaledRows.MostColumns)
        {
            var columns = new SKRectI(left, part.Top, Math.Min(left + ScaledRows.MostColumns, part.Right), part.Bottom);
            var rows = new ScaledRows(this, columns, room);
            for (var y = part.Top; y < part.Bottom; y++)
                mixture.CopyOver(rows.At(y), frame.Row(y).Slice(left, columns.Width), share);
        }
    }
}
