namespace Programming;

/// <summary>A wish to show or hide a canvas.</summary>
public sealed class CanvasVisibilitySettings
{
    public CanvasVisibilitySettings()
    {
    }

    public CanvasVisibilitySettings(bool visible, CanvasType canvastype) => (Visible, CanvasType) = (visible, canvastype);

    public bool Visible { get; set; }

    public CanvasType CanvasType { get; set; }

    /// <summary>In seconds.</summary>
    public float VisibilityDuration { get; set; }
}
