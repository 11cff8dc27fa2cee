namespace Engine.Drawing;

/// <summary>Widths along the four edges of a picture, in its pixels: a sliced picture keeps them unstretched.</summary>
public readonly record struct Border(float Left, float Bottom, float Right, float Top)
{
    public bool IsEmpty => this == default;
}
