namespace Engine.Drawing.Texts;

public enum HorizontalAlignment
{
    Left,
    Center,
    Right,
}
