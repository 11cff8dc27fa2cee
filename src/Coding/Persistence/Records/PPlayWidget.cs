using System.Numerics;

namespace Programming.Persistence;

public sealed class PPlayWidget
{
    public int widgetId;

    /// <summary>Shown when there is no custom widget of this id.</summary>
    public WidgetFallbackType widgetFallbackType;

    /// <summary>The point of the canvas from which it is placed, and its own pivot.</summary>
    public AnchorPosition anchor;

    /// <summary>How far it is off its anchor, in canvas units.</summary>
    public Vector2 position;

    /// <summary>Whether it may stand outside the safe area.</summary>
    public bool? safeAreaOverflow;

    public float scalefactor = 1;
}
