namespace Engine.Drawing;

public enum Edge
{
    Left,
    Bottom,
    Right,
    Top,
}
