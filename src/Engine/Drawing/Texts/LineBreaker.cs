namespace Engine.Drawing.Texts;

/// <summary>Cuts a text into lines no wider than a given width, between words where it can.</summary>
internal static class LineBreaker
{
    /// <summary>Characters that no line may begin with, in scripts that are written without spaces.</summary>
    private const string NeverFirst = "、。，．・：；？！」』）］｝〉》】〕ーぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮ々…";

    /// <param name="cutsWords">Whether a word is wider than a line, so that it had to be cut.</param>
    public static List<TextLine> Break(ShapedText text, float width, out bool cutsWords)
    {
        cutsWords = false;
        var lines = new List<TextLine>();
        var glyphs = text.Glyphs;
        var (first, lastChance, x) = (0, 0, 0f);
        for (var i = 0; i < glyphs.Count; i++)
        {
            var glyph = glyphs[i];
            if (text.IsBreak(glyph))
            {
                lines.Add(Line(text, first, i));
                (first, lastChance, x) = (i + 1, i + 1, 0);
                continue;
            }

            var startsCharacter = i > first && glyph.Character != glyphs[i - 1].Character;
            if (startsCharacter && MayBreakBefore(text.Text, glyph.Character))
                lastChance = i;

            x += glyph.Advance * text.Runs[glyph.Run].Style.Scale;
            if (x <= width || !startsCharacter || char.IsWhiteSpace(text.Text[glyph.Character]))
                continue;

            var cut = lastChance > first ? lastChance : i;
            cutsWords |= cut != lastChance;
            lines.Add(Line(text, first, cut));
            (first, lastChance, x) = (cut, cut, 0);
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
            gap = Math.Max(gap, face.LineGap * scale);
        }
    }

    private static bool MayBreakBefore(string text, int index)
    {
        var (before, after) = (text[index - 1], text[index]);
        if (char.IsWhiteSpace(after) || NeverFirst.Contains(after))
            return false;

        return (char.IsWhiteSpace(before) && before != '\u00a0')
            || before == '\u200b'
            || (before is '-' or '–' or '—' && char.IsLetter(after))
            || IsWrittenWithoutSpaces(before)
            || IsWrittenWithoutSpaces(after);
    }

    private static bool IsWrittenWithoutSpaces(char character) =>
        character is (>= '\u2e80' and <= '\u9fff') or (>= '\uf900' and <= '\ufaff') or (>= '\uff00' and <= '\uff9f') || char.IsHighSurrogate(character);
}
