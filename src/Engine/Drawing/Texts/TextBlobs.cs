using Engine.Drawing.Frames;
using SkiaSharp;

namespace Engine.Drawing.Texts;

/// <summary>The glyphs of a text at their places, ready to be drawn again and again. Their rows run downwards from the area's lower left corner.</summary>
internal sealed class TextBlobs : IDisposable
{
    private readonly List<(Color? Color, SKTextBlob Blob)> blobs = [];

    public TextBlobs(ShapedText text, PlacedLine[] lines, float[] positions, float fontSize)
    {
        foreach (var color in text.Runs.Select(run => run.Style.Color).Distinct())
        {
            using var builder = new SKTextBlobBuilder();
            foreach (var line in lines)
                for (var i = line.First; i < line.End;)
                    i = AddRun(builder, text, i, line, positions, fontSize, color);

            if (builder.Build() is { } blob)
                blobs.Add((color, blob));
        }
    }

    /// <summary>One for each colour that tags give; null stands for the text's own.</summary>
    public List<(Color? Color, SKTextBlob Blob)> All => blobs;

    public Fingerprint Fingerprint { get; } = Fingerprint.Unique();

    public void Dispose() => blobs.ForEach(blob => blob.Blob.Dispose());

    private static int AddRun(SKTextBlobBuilder builder, ShapedText text, int first, PlacedLine line, float[] positions, float fontSize, Color? color)
    {
        var run = text.Runs[text.Glyphs[first].Run];
        var end = first;
        while (end < line.End && text.Glyphs[end].Run == text.Glyphs[first].Run)
            end++;
        if (run.Style.Color != color)
            return end;

        var size = fontSize * run.Style.Scale;
        var glyphs = new ushort[end - first];
        var points = new SKPoint[end - first];
        for (var i = 0; i < glyphs.Length; i++)
        {
            var glyph = text.Glyphs[first + i];
            glyphs[i] = glyph.Id;
            points[i] = new SKPoint(positions[first + i] + glyph.Offset.X * size, -line.Baseline - glyph.Offset.Y * size);
        }

        using var font = run.Face.ToSkia(size);
        builder.AddPositionedRun(glyphs, font, points);
        return end;
    }
}
