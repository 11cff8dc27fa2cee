namespace Engine.Ui.Layouts;

/// <summary>A component that knows how large its object would like to be.</summary>
public interface ILayoutSource
{
    /// <returns>Null when it has no wish.</returns>
    LayoutSize? Measure(Axis axis);
}
