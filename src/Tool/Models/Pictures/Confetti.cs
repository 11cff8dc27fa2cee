/*
 * Draws a finished model on a larger canvas with paper snippets in an arc around it. Around places
 * each snippet by its index alone, without chance, so the same model gives the same picture each
 * time. The model is drawn last and covers the snippets behind it.
 */
using System.Numerics;
using SkiaSharp;
using Tool.Models.Bricks;
using Tool.Models.Rendering;

namespace Tool.Models.Pictures;

/// <summary>Says "done" without a word: snippets of paper behind a finished model.</summary>
internal static class Confetti
{
    private const int Snippets = 46;
    private const int Margin = 130;

    private static readonly string[] Colours = ["red", "yellow", "teal", "pink", "blue", "orange", "green"];

    public static SKBitmap Around(SKBitmap model)
    {
        // There is room at both sides and 32 pixels above, but none below, where the model stands
        // on the edge.
        var size = new Vector2(model.Width + 2 * Margin, model.Height + Margin / 4);
        return Bitmaps.Drawn((int)size.X, (int)size.Y, canvas =>
        {
            for (var i = 0; i < Snippets; i++)
            {
                // The angle runs from -2.1 to 2.1 radians, about 120° to either side of straight
                // up, which leaves the bottom open.
                var (sine, cosine) = MathF.SinCos(2.1f * (2f * i / (Snippets - 1) - 1));
                // The fraction of i × 0.618 scatters the snippets inwards by up to 26 %: the first
                // stays at the full distance, the second comes to 0.84 of it.
                var place = size / 2 + (size / 2 - new Vector2(24)) * new Vector2(sine, -cosine) * (1 - 0.26f * (i * 0.618f % 1));
                var colour = Vector3.SquareRoot(Paint.OfBricks[Colours[i % Colours.Length]]);
                using var paint = new SKPaint { ColorF = new SKColorF(colour.X, colour.Y, colour.Z), IsAntialias = true };
                canvas.Translate(place.X, place.Y);
                canvas.RotateDegrees(67 * i);
                canvas.DrawRoundRect(i % 3 == 0 ? new SKRect(-9, -9, 9, 9) : new SKRect(-17, -6, 17, 6), 4, 4, paint);
                // Without this, each snippet would be moved and turned on top of the one before.
                canvas.ResetMatrix();
            }

            canvas.Put(model, Margin, size.Y - model.Height);
        });
    }
}
