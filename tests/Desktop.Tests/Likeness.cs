/*
 * Compares two pictures pixel by pixel for the tests that check what is drawn.
 */
using Engine.Drawing;

namespace Desktop.Tests;

internal static class Likeness
{
    /// <summary>
    /// Held against the channel that differs most: 0.2 in red alone counts, 0.1 in all three
    /// doesn't. Alpha is left out.
    /// </summary>
    private const float VisibleDifference = 0.15f;

    /// <summary>The share of pixels that differ visibly; 1 when the sizes do.</summary>
    public static float Difference(PixelTexture one, PixelTexture other)
    {
        if ((one.Width, one.Height) != (other.Width, other.Height))
            return 1;

        var (pixels, others) = (one.GetPixels(), other.GetPixels());
        var different = 0;
        for (var i = 0; i < pixels.Length; i++)
        {
            var difference = pixels[i] - others[i];
            if (MathF.Max(MathF.Abs(difference.R), MathF.Max(MathF.Abs(difference.G), MathF.Abs(difference.B))) > VisibleDifference)
                different++;
        }

        return (float)different / pixels.Length;
    }
}
