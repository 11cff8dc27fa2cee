using System.Numerics;
using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;
using Buffer = HarfBuzzSharp.Buffer;

namespace Engine.Drawing.Texts;

/// <summary>One font file: the shapes of its glyphs and how they line up. All lengths are shares of the font size.</summary>
internal sealed class FontFace
{
    private const int SpacesToTheTab = 4;

    private readonly SKTypeface typeface;
    private readonly SKFont glyphs;
    private readonly HarfBuzzSharp.Font shaper;
    private readonly float unit;
    private readonly (ushort Glyph, float Width) space;

    public FontFace(SKTypeface typeface)
    {
        this.typeface = typeface;

        // The blob reads the stream's memory for as long as the shaper lives, and closes the stream itself.
        using (var blob = typeface.OpenStream(out var index).ToHarfBuzzBlob())
        using (var face = new Face(blob, index))
            shaper = new HarfBuzzSharp.Font(face);
        shaper.SetFunctionsOpenType();
        unit = 1f / typeface.UnitsPerEm;

        // Skia's lines lie a little higher or lower on each system.
        shaper.TryGetHorizontalFontExtents(out var lines);
        (Ascent, Descent, LineGap) = (lines.Ascender * unit, -lines.Descender * unit, lines.LineGap * unit);
        glyphs = ToSkia(1);
        space = (glyphs.GetGlyph(' '), glyphs.MeasureText(" "));
    }

    public float Ascent { get; }

    public float Descent { get; }

    public float LineGap { get; }

    public bool Has(int character) => glyphs.ContainsGlyph(character);

    /// <summary>For measures that grow evenly with the size, so that a text keeps its line breaks at every zoom.</summary>
    public SKFont ToSkia(float size) => new(typeface, size)
    {
        Edging = SKFontEdging.Antialias,
        Hinting = SKFontHinting.None,
        Subpixel = true,
        LinearMetrics = true,
    };

    /// <summary>Appends the glyphs of a part of a text, in reading order.</summary>
    public void Shape(string text, int start, int length, bool rightToLeft, int run, List<Glyph> into)
    {
        using var buffer = new Buffer();
        buffer.AddUtf16(text, start, length);
        buffer.GuessSegmentProperties();
        buffer.Direction = rightToLeft ? Direction.RightToLeft : Direction.LeftToRight;
        shaper.Shape(buffer);

        var infos = buffer.GetGlyphInfoSpan();
        var positions = buffer.GetGlyphPositionSpan();
        for (var i = 0; i < infos.Length; i++)
        {
            var at = rightToLeft ? infos.Length - 1 - i : i;
            var character = (int)infos[at].Cluster;
            if (text[character] == '\t')
            {
                into.Add(new Glyph(space.Glyph, character, run, space.Width * SpacesToTheTab, default));
                continue;
            }

            var offset = new Vector2(positions[at].XOffset, positions[at].YOffset);
            into.Add(new Glyph((ushort)infos[at].Codepoint, character, run, positions[at].XAdvance * unit, offset * unit));
        }
    }
}
