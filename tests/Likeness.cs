using System.Numerics;
using Engine.Drawing;

namespace Tests;

/// <summary>Compares pictures with those that are kept beside the tests.</summary>
internal static class Likeness
{
    private const float VisibleDifference = 0.15f;

    /// <summary>Room for other versions of the system's fonts.</summary>
    private const float Tolerance = 0.01f;

    /// <summary>Fails unless the picture looks like the one in the file.</summary>
    /// <param name="tolerance">The share of it that may differ.</param>
    public static void AssertAsBefore(string file, PixelTexture actual, float tolerance = Tolerance)
    {
        var kept = Path.Combine(AppContext.BaseDirectory, file);
        var difference = File.Exists(kept) ? Difference(PixelTexture.Decode(File.ReadAllBytes(kept))!, actual) : 1;
        if (difference <= tolerance)
            return;

        var seen = Path.Combine(Path.GetTempPath(), Path.GetFileName(file));
        File.WriteAllBytes(seen, actual.ToPng());
        Assert.Fail($"{difference:P1} of the picture has changed. Look at {seen}; if it is as it should be, put it in place of {file} beside the tests.");
    }

    /// <summary>The share of pixels that differ visibly; 1 when the sizes do.</summary>
    public static float Difference(PixelTexture one, PixelTexture other, Predicate<Vector2>? mayDiffer = null)
    {
        if ((one.Width, one.Height) != (other.Width, other.Height))
            return 1;

        var (pixels, others) = (one.GetPixels(), other.GetPixels());
        var different = 0;
        for (var i = 0; i < pixels.Length; i++)
        {
            var difference = pixels[i] - others[i];
            if (MathF.Max(MathF.Abs(difference.R), MathF.Max(MathF.Abs(difference.G), MathF.Abs(difference.B))) > VisibleDifference
                && mayDiffer?.Invoke(new Vector2(i % one.Width, i / one.Width)) != true)
                different++;
        }

        return (float)different / pixels.Length;
    }
}
