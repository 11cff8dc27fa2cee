namespace Engine.Ui.Layouts;

/// <summary>Widths are settled before heights, since a text's height depends on its width.</summary>
public enum Axis
{
    Horizontal,
    Vertical,
}
