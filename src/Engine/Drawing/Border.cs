namespace Engine.Drawing;

/// <summary>Widths along the four edges of a picture, in its pixels: a sliced picture keeps them unstretched.</summary>
public readonly record struct Border(float Left, float Bottom, float Right, float Top)
{
    public static Border All(float width) => new(width, width, width, width);

    public static Border Of(float sides = 0, float top = 0, float bottom = 0) => new(sides, bottom, sides, top);

    public bool IsEmpty => this == default;
}
