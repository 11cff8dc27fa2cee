namespace Engine.Drawing.Texts;

/// <summary>Cuts a text into lines no wider than a given width, between words where it can.</summary>
internal static class LineBreaker
{
    /// <summary>So many characters earlier a line may end for the sake of a better place. A long line may give up a third.</summary>
    private const int AlwaysGivenUp = 8;

    /// <summary>Chinese, Japanese and Korean fill the whole height of the type, so their lines need more air than those of our own fonts.</summary>
    private const float GapOfFallback = 0.15f;

    /// <param name="worst">The worst place at which a line had to end; none if a word is wider than a line, and was cut.</param>
    public static List<TextLine> Break(ShapedText text, float width, out BreakChance worst)
    {
        worst = BreakChance.Good;
        var lines = new List<TextLine>();
        var glyphs = text.Glyphs;
        var (first, lastChance, lastGoodChance, x) = (0, 0, 0, 0f);
        for (var i = 0; i < glyphs.Count; i++)
        {
            var glyph = glyphs[i];
            if (text.IsBreak(glyph))
            {
                lines.Add(Line(text, first, i));
                (first, x) = (i + 1, 0);
                continue;
            }

            var startsCharacter = i > first && glyph.Character != glyphs[i - 1].Character;
            var chance = startsCharacter ? BreakRules.Before(text.Text, glyph.Character) : BreakChance.None;
            if (chance != BreakChance.None)
                lastChance = i;
            if (chance == BreakChance.Good)
                lastGoodChance = i;

            x += glyph.Advance * text.Runs[glyph.Run].Style.Scale;
            if (x <= width || !startsCharacter || char.IsWhiteSpace(text.Text[glyph.Character]))
                continue;

            if (lastGoodChance > first && i - lastGoodChance <= Math.Max(AlwaysGivenUp, (i - first) / 3))
                lastChance = lastGoodChance;
            var cut = lastChance > first ? lastChance : i;
            var quality = cut != lastChance ? BreakChance.None : cut == lastGoodChance ? BreakChance.Good : BreakChance.Poor;
            worst = quality < worst ? quality : worst;
            lines.Add(Line(text, first, cut));
            (first, x) = (cut, 0);
            i = cut - 1;
        }

        lines.Add(Line(text, first, glyphs.Count));
        return lines;
    }

    private static TextLine Line(ShapedText text, int first, int end)
    {
        var (width, x, ascent, descent, gap) = (0f, 0f, 0f, 0f, 0f);
        for (var i = first; i < end; i++)
        {
            var glyph = text.Glyphs[i];
            x += glyph.Advance * text.Runs[glyph.Run].Style.Scale;
            if (!char.IsWhiteSpace(text.Text[glyph.Character]))
                width = x;
            Include(text.Runs[glyph.Run]);
        }

        if (first == end)
            Include(text.Runs[end < text.Glyphs.Count ? text.Glyphs[end].Run : ^1]);
        return new TextLine(first, end, width, ascent, descent, gap);

        void Include(TextRun run)
        {
            var (face, scale) = (run.LineFace, run.Style.Scale);
            ascent = Math.Max(ascent, face.Ascent * scale);
            descent = Math.Max(descent, face.Descent * scale);
            gap = Math.Max(gap, (face.LineGap + (run.Face == face ? 0 : GapOfFallback)) * scale);
        }
    }
}
