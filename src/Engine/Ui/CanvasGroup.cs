using Engine.Cameras;
using Engine.Geometry;
using Engine.Objects;

namespace Engine.Ui;

/// <summary>
/// Fades and locks everything below it together. While nothing of it changes and all of it lies out of sight, it costs
/// no more than a single graphic.
/// </summary>
public sealed class CanvasGroup : UiComponent
{
    /// <summary>Multiplied with those of the groups above.</summary>
    [Authored]
    public float Alpha
    {
        get;
        set => Set(ref field, value);
    } = 1;

    /// <summary>Controls below it react only while all groups above them say so.</summary>
    [Authored]
    public bool IsInteractable { get; set; } = true;

    /// <summary>Whether pointers hit what lies below it, or pass through.</summary>
    [Authored]
    public bool BlocksHits
    {
        get;
        set => Set(ref field, value);
    } = true;

    /// <summary>How far it was seen to reach when it was last drawn; unknown after a change.</summary>
    internal GroupReach? Reach { get; set; }

    /// <returns>An area in its own plane that holds all that the camera could see of it, if that is known.</returns>
    internal Rect? ReachFor(Camera? camera) =>
        Reach is { } reach && reach.Size == RectTransform.Rect.Size && reach.Layers == camera?.Layers ? reach.Area : null;
}
