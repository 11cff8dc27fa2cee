namespace Engine.Drawing.Texts;

public enum VerticalAlignment
{
    Top,
    Middle,
    Bottom,
}
