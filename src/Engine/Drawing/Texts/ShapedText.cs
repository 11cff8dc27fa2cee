using System.Text;
using HarfBuzzSharp;

namespace Engine.Drawing.Texts;

/// <summary>A text as glyphs in reading order, not yet in lines. All its lengths are shares of the font size.</summary>
internal sealed class ShapedText
{
    private readonly List<Glyph> glyphs = [];
    private readonly List<TextRun> runs = [];
    private readonly Font font;
    private readonly string language;

    public ShapedText(string source, TextStyle style, string language)
    {
        (font, this.language) = (style.Font, language);
        (Text, var spans) = RichText.Read(source, style);
        for (var i = 0; i < spans.Count; i++)
            ShapeSpan(spans[i], i + 1 < spans.Count ? spans[i + 1].Start : Text.Length);
    }

    /// <summary>Without its tags.</summary>
    public string Text { get; }

    public IReadOnlyList<Glyph> Glyphs => glyphs;

    public IReadOnlyList<TextRun> Runs => runs;

    public bool IsBreak(in Glyph glyph) => Text[glyph.Character] == '\n';

    private void ShapeSpan(TextSpan span, int end)
    {
        var style = span.Style;
        var lineFace = font.Face(style.Bold, style.Italic);
        var run = new TextRun(lineFace, lineFace, style, false);
        var start = span.Start;
        if (start == end && runs.Count == 0)
            runs.Add(run);

        for (var i = start; i < end;)
        {
            if (Text[i] == '\n')
            {
                Shape(run, start, i);
                runs.Add(run);
                glyphs.Add(new Glyph(0, i, runs.Count - 1, 0, default));
                start = ++i;
                continue;
            }

            Rune.DecodeFromUtf16(Text.AsSpan(i), out var character, out var length);
            var next = RunFor(character, run, i == start);
            if (next != run)
            {
                Shape(run, start, i);
                (run, start) = (next, i);
            }

            i += length;
        }

        Shape(run, start, end);
    }

    private void Shape(TextRun run, int start, int end)
    {
        if (start == end)
            return;

        runs.Add(run);
        run.Face.Shape(Text, start, end - start, run.IsRightToLeft, runs.Count - 1, glyphs);
    }

    private TextRun RunFor(Rune character, TextRun current, bool isFirst)
    {
        var script = UnicodeFunctions.Default.GetScript(character.Value);
        var joins = script == Script.Inherited || (script == Script.Common && !Rune.IsDigit(character) && current.Face.Has(character.Value));
        if (joins && !isFirst)
            return current;

        var face = FaceFor(character, current);
        var isRightToLeft = script.HorizontalDirection == Direction.RightToLeft;
        return face == current.Face && isRightToLeft == current.IsRightToLeft ? current : current with { Face = face, IsRightToLeft = isRightToLeft };
    }

    private FontFace FaceFor(Rune character, TextRun current)
    {
        if (current.LineFace.Has(character.Value) || Rune.IsControl(character))
            return current.LineFace;
        if (current.Face.Has(character.Value))
            return current.Face;

        return FontFaces.GetFallback(character.Value, current.Style.Bold || font.IsHeavy, current.Style.Italic, language) ?? current.LineFace;
    }
}
