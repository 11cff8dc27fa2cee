using Engine.Drawing.Frames;
using Engine.Drawing.Pictures;
using SkiaSharp;

namespace Engine.Drawing;

public sealed partial class Painter
{
    /// <summary>All its parts end at whole pixels, and so meet without a gap also while a picture of another size stands in.</summary>
    private void DrawHollow(in PictureKey key, PictureSize size, SKRect target)
    {
        var picture = pictures.Get(key, size, IsStill, IsRushingBy(target));
        var (across, down) = (target.Width / picture.Size.Width, target.Height / picture.Size.Height);
        foreach (var (place, image) in picture.Parts)
        {
            var part = PartAt(place);
            DrawImage(image, part, IsRushingBy(target));
            NotePart(part, default(Fingerprint).And(image.UniqueId));
        }

        var color = PictureHole.ColorOf(key);
        if (color.Alpha == 0)
            return;

        paint.Color = color.WithAlpha(paint.Color.Alpha);
        canvas.DrawRect(PartAt(picture.Size.Hole), paint);
        if (paint.Color.Alpha == byte.MaxValue && IsPlain)
            recorder.Fill(SKRect.Intersect(PartAt(picture.Size.Hole), visible));
        NotePart(PartAt(picture.Size.Hole), default);

        SKRect PartAt(SKRectI place) => new(
            target.Left + WholePixel(place.Left * across), target.Top + WholePixel(place.Top * down),
            target.Left + WholePixel(place.Right * across), target.Top + WholePixel(place.Bottom * down));

        // The canvas may be mirrored.
        void NotePart(SKRect part, Fingerprint what) =>
            Note(canvas.TotalMatrix.MapRect(part), what.And(canvas.TotalMatrix).And(part).And((uint)paint.Color));
    }
}
