using System.Numerics;
using Engine.Drawing;
using Engine.Objects;

namespace Engine.Ui;

/// <summary>Something that is drawn in its rectangle on a canvas, and that pointers can hit.</summary>
public abstract class Graphic : UiComponent
{
    private Color color = Color.White;

    [Authored]
    public virtual Color Color
    {
        get => color;
        set
        {
            if (color == value)
                return;
            color = value;
            MarkChanged();
        }
    }

    /// <summary>Whether pointers can hit it; they pass through it otherwise.</summary>
    [Authored]
    public bool TakesHits { get; set; } = true;

    /// <summary>The nearest canvas upwards. Without one it isn't drawn.</summary>
    public Canvas? Canvas => Object.GetComponentInParent<Canvas>();

    /// <summary>Whether a point of the screen lies on it, as far as its own shape goes: covers and groups don't count.</summary>
    public bool IsUnder(Vector2 screenPoint) =>
        Canvas is { } canvas && RectTransform.TryScreenToLocal(screenPoint, canvas.EventCamera, out var local) && Covers(local);

    /// <summary>To be called when it must be drawn anew.</summary>
    public virtual void MarkChanged() => World.DrawingStamp++;

    /// <summary>Whether a point of its rectangle's own space belongs to its shape.</summary>
    protected virtual bool Covers(Vector2 local) => RectTransform.Rect.Contains(local);

    protected internal override void OnEnabled() => MarkChanged();

    protected internal override void OnDisabled() => MarkChanged();
}
