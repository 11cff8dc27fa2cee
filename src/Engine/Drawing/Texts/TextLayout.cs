using System.Numerics;
using Engine.Geometry;

namespace Engine.Drawing.Texts;

/// <summary>A text in lines within an area. Points and lengths count from the area's lower left corner, y upwards.</summary>
public sealed class TextLayout : IDisposable
{
    private readonly ShapedText shaped;
    private readonly PlacedLine[] lines;
    private readonly float[] positions;
    private TextBlobs? blobs;

    internal TextLayout(ShapedText shaped, TextStyle style, Vector2 area)
    {
        this.shaped = shaped;
        (FontSize, var broken) = LineFitter.Fit(shaped, style, area);
        var size = LineFitter.SizeOf(broken, style) * FontSize;
        var shareLeft = (int)style.Horizontal / 2f;
        var shareAbove = (int)style.Vertical / 2f;
        Bounds = new Rect((area.X - size.X) * shareLeft, (area.Y - size.Y) * (1 - shareAbove), size.X, size.Y);

        positions = new float[shaped.Glyphs.Count];
        lines = new PlacedLine[broken.Count];
        var baseline = Bounds.YMax - broken[0].Ascent * FontSize;
        for (var i = 0; i < lines.Length; i++)
        {
            baseline -= i == 0 ? 0 : LineFitter.BaselineDistance(broken[i - 1], broken[i], style) * FontSize;
            lines[i] = new PlacedLine(broken[i], (area.X - broken[i].Width * FontSize) * shareLeft, baseline, FontSize);
            PlaceGlyphs(lines[i]);
        }
    }

    /// <summary>Around its lines; it may reach over the area.</summary>
    public Rect Bounds { get; }

    /// <summary>The size that made it fit, where the style leaves a choice.</summary>
    public float FontSize { get; }

    /// <summary>The text as it shows, without tags. Carets count its characters.</summary>
    public string Text => shaped.Text;

    internal TextBlobs Blobs => blobs ??= new TextBlobs(shaped, lines, positions, FontSize);

    /// <summary>The name that the link at a point was given; null if there is none.</summary>
    public string? LinkAt(Vector2 point)
    {
        foreach (var line in lines)
            for (var i = line.First; i < line.End; i++)
                if (line.Box(positions[i], Advance(i)).Contains(point) && shaped.Runs[shaped.Glyphs[i].Run].Style.Link is { } link)
                    return link;
        return null;
    }

    /// <summary>The upright line, without a width, before a character; the text's length gives the one behind the last.</summary>
    public Rect CaretAt(int character)
    {
        var at = lines.Length - 1;
        while (at > 0 && StartOf(at) > character)
            at--;

        var line = lines[at];
        for (var i = line.First; i < line.End; i++)
            if (shaped.Glyphs[i].Character >= character)
                return line.Box(EdgeOf(i, behind: false), 0);
        return line.Box(EndOf(line), 0);
    }

    /// <summary>The character whose caret is nearest to a point.</summary>
    public int CharacterAt(Vector2 point)
    {
        var at = 0;
        while (at < lines.Length - 1 && point.Y < lines[at].Bottom)
            at++;

        var line = lines[at];
        var nearest = at < lines.Length - 1 ? StartOf(at + 1) - 1 : Text.Length;
        var distance = MathF.Abs(EndOf(line) - point.X);
        for (var i = line.First; i < line.End; i++)
            if (MathF.Abs(EdgeOf(i, behind: false) - point.X) is var candidate && candidate < distance)
                (nearest, distance) = (shaped.Glyphs[i].Character, candidate);
        return nearest;
    }

    /// <summary>Appends what the characters from the first up to the end cover, one box a line.</summary>
    public void GetBoxes(int first, int end, List<Rect> boxes)
    {
        foreach (var line in lines)
        {
            Rect? covered = null;
            for (var i = line.First; i < line.End; i++)
            {
                if (shaped.Glyphs[i].Character < first || shaped.Glyphs[i].Character >= end)
                    continue;
                var box = line.Box(positions[i], Advance(i));
                covered = covered?.Union(box) ?? box;
            }

            if (covered is { } found)
                boxes.Add(found);
        }
    }

    public void Dispose() => blobs?.Dispose();

    /// <summary>Sets runs side by side, from right to left when the line begins so, and each run's glyphs in its own direction.</summary>
    private void PlaceGlyphs(PlacedLine line)
    {
        if (line.First == line.End)
            return;

        var isMirrored = IsRightToLeft(line.First);
        var x = isMirrored ? line.Left + line.Width : line.Left;
        for (var start = line.First; start < line.End;)
        {
            var (end, width) = (start, 0f);
            for (; end < line.End && shaped.Glyphs[end].Run == shaped.Glyphs[start].Run; end++)
                width += Advance(end);

            x -= isMirrored ? width : 0;
            var inRun = IsRightToLeft(start) ? x + width : x;
            for (; start < end; start++)
            {
                inRun -= IsRightToLeft(start) ? Advance(start) : 0;
                positions[start] = inRun;
                inRun += IsRightToLeft(start) ? 0 : Advance(start);
            }

            x += isMirrored ? 0 : width;
        }
    }

    private int StartOf(int line) => lines[line].First < shaped.Glyphs.Count ? shaped.Glyphs[lines[line].First].Character : Text.Length;

    private float EndOf(PlacedLine line) => line.First == line.End ? line.Left : EdgeOf(line.End - 1, behind: true);

    private float EdgeOf(int glyph, bool behind) => positions[glyph] + (IsRightToLeft(glyph) == behind ? 0 : Advance(glyph));

    private bool IsRightToLeft(int glyph) => shaped.Runs[shaped.Glyphs[glyph].Run].IsRightToLeft;

    private float Advance(int glyph) => shaped.Glyphs[glyph].Advance * shaped.Runs[shaped.Glyphs[glyph].Run].Style.Scale * FontSize;
}
