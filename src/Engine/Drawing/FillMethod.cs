namespace Engine.Drawing;

public enum FillMethod
{
    Horizontal,
    Vertical,
    Radial,
}
