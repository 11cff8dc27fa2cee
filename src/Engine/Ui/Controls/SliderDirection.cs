namespace Engine.Ui.Controls;

/// <summary>Towards which side the value grows.</summary>
public enum SliderDirection
{
    Right,
    Left,
    Up,
    Down,
}
