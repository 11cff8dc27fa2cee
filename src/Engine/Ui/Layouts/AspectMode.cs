namespace Engine.Ui.Layouts;

public enum AspectMode
{
    None,

    WidthControlsHeight,

    HeightControlsWidth,

    /// <summary>As large as fits into the parent.</summary>
    FitInParent,

    /// <summary>As small as covers the parent.</summary>
    CoverParent,
}
