using System.Numerics;
using Engine.Drawing.Looks;
using Engine.Drawing.Texts;

namespace Engine.Drawing;

public sealed partial class Painter
{
    /// <summary>Draws a text that was set in lines.</summary>
    /// <param name="at">The lower left corner of the area that it was set for.</param>
    public void DrawText(TextLayout text, Vector2 at, Color color, Material? material = null)
    {
        var bounds = text.Bounds;
        if (!IsVisible(bounds with { X = bounds.X + at.X, Y = bounds.Y + at.Y }) || color.A <= 0)
            return;

        paint.IsAntialias = true;
        canvas.Save();
        var matrix = placement.Downwards(at);
        canvas.Concat(matrix);
        var written = text.Blobs.Fingerprint.And(matrix);
        foreach (var (tagColor, blob) in text.Blobs.All)
        {
            var tint = tagColor is { } own ? own.WithAlpha(own.A * color.A) : color;
            var ink = ColorsOf(material, tint).Apply(Color.White);
            Note(matrix.MapRect(blob.Bounds), written.And(ink));
            paint.Color = ink.ToSkia();
            canvas.DrawText(blob, 0, 0, paint);
        }

        canvas.Restore();
        paint.IsAntialias = false;
    }
}
