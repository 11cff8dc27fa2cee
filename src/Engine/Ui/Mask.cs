using System.Numerics;
using Engine.Objects;

namespace Engine.Ui;

/// <summary>Cuts what lies below it to the shape of the graphic beside it, or to its rectangle when there is none.</summary>
public sealed class Mask : UiComponent
{
    /// <summary>Whether what lies below it shows outside the shape instead.</summary>
    [Authored]
    public bool IsInverse
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Whether the graphic that gives the shape shows itself too.</summary>
    [Authored]
    public bool ShowsShape
    {
        get;
        set => Set(ref field, value);
    } = true;

    internal bool LetsThrough(Vector2 local) => (RectTransform.Graphic?.Covers(local) ?? RectTransform.Rect.Contains(local)) != IsInverse;
}
