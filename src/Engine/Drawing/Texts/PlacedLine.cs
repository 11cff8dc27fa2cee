using Engine.Geometry;

namespace Engine.Drawing.Texts;

/// <summary>A line at its place in the area.</summary>
internal readonly struct PlacedLine(TextLine line, float left, float baseline, float fontSize)
{
    public int First => line.First;

    public int End => line.End;

    public float Left => left;

    public float Width => line.Width * fontSize;

    public float Baseline => baseline;

    public float Bottom => baseline - line.Descent * fontSize;

    public Rect Box(float x, float width) => new(x, Bottom, width, (line.Ascent + line.Descent) * fontSize);
}
