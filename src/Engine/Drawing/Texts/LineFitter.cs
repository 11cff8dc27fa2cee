using System.Numerics;

namespace Engine.Drawing.Texts;

/// <summary>Finds the font size and the lines for an area.</summary>
internal static class LineFitter
{
    /// <summary>What rounding may add to a text that is set in exactly the width it asked for.</summary>
    private const float Tolerance = 1.0001f;

    public static (float FontSize, List<TextLine> Lines) Fit(ShapedText text, TextStyle style, Vector2 area)
    {
        if (style.SmallestSize <= 0 || style.SmallestSize >= style.Size)
            return (style.Size, BreakEvenly(text, style, area.X, style.Size));

        var (fits, tooLarge) = (style.SmallestSize, style.Size + 1);
        while (tooLarge - fits > 1)
        {
            var size = MathF.Floor((fits + tooLarge) / 2);
            var lines = Break(text, style, area.X, size, out var worst);
            var needed = SizeOf(lines, style) * size;
            if (worst != BreakChance.None && needed.X <= area.X * Tolerance && needed.Y <= area.Y * Tolerance)
                fits = size;
            else
                tooLarge = size;
        }

        return (fits, BreakEvenly(text, style, area.X, fits));
    }

    /// <summary>The size of all lines together, as a share of the font size.</summary>
    public static Vector2 SizeOf(List<TextLine> lines, TextStyle style)
    {
        var (width, height) = (0f, lines[0].Ascent + lines[0].Descent);
        for (var i = 0; i < lines.Count; i++)
        {
            width = Math.Max(width, lines[i].Width);
            height += i == 0 ? 0 : BaselineDistance(lines[i - 1], lines[i], style) - lines[i - 1].Descent + lines[i].Descent;
        }

        return new Vector2(width, height);
    }

    public static float BaselineDistance(TextLine upper, TextLine lower, TextStyle style) =>
        (upper.Descent + upper.Gap + lower.Ascent) * style.LineSpacing;

    public static List<TextLine> Break(ShapedText text, TextStyle style, float width, float size, out BreakChance worst) =>
        LineBreaker.Break(text, style.Wraps ? width / size * Tolerance : float.PositiveInfinity, out worst);

    /// <summary>
    /// Makes centred lines as narrow as their number allows, or the last might be a single word. Where a word is too long for a
    /// line all stay wide, lest others be cut as well.
    /// </summary>
    private static List<TextLine> BreakEvenly(ShapedText text, TextStyle style, float width, float size)
    {
        var lines = Break(text, style, width, size, out var worst);
        if (style.Horizontal != HorizontalAlignment.Center || !style.Wraps || lines.Count == 1 || worst == BreakChance.None)
            return lines;

        var (tooNarrow, fits) = (0f, SizeOf(lines, style).X * size);
        while (fits - tooNarrow > size / 2)
        {
            var middle = (tooNarrow + fits) / 2;
            var even = Break(text, style, middle, size, out var worstOfEven);
            if (even.Count == lines.Count && worstOfEven >= worst)
                (lines, fits) = (even, middle);
            else
                tooNarrow = middle;
        }

        return lines;
    }
}
