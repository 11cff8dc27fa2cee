using System.Numerics;
using Engine.Drawing;
using Engine.Drawing.Looks;
using Engine.Objects;

namespace Engine.Ui;

/// <summary>Something that is drawn in its rectangle on a canvas, and that pointers can hit.</summary>
public abstract class Graphic : UiComponent
{
    [Authored]
    public Color Color
    {
        get;
        set => Set(ref field, value);
    } = Color.White;

    /// <summary>Whether pointers can hit it; they pass through it otherwise.</summary>
    [Authored]
    public bool TakesHits
    {
        get;
        set => Set(ref field, value);
    } = true;

    /// <summary>Null draws it plainly.</summary>
    [Authored]
    public Material? Material
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>The nearest canvas upwards. Without one it isn't drawn.</summary>
    public Canvas? Canvas => Canvas.Nearest(Transform);

    /// <summary>Draws itself in the space of its rectangle, in which the painter already works.</summary>
    /// <param name="opacity">What the groups above it leave of it.</param>
    protected internal abstract void Draw(Painter painter, float opacity);

    /// <summary>Whether a point of its rectangle's own space belongs to its shape.</summary>
    protected internal virtual bool Covers(Vector2 local) => RectTransform.Rect.Contains(local);

    protected Color Faded(float opacity) => Color.WithAlpha(Color.A * opacity);

    /// <summary>Keeps a value that its preferred size depends on.</summary>
    protected void SetMeasured<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkMeasuredAnew();
    }

    /// <summary>To be called when it would like to have another size.</summary>
    protected void MarkMeasuredAnew()
    {
        MarkChanged();
        World.LayoutStamp++;
    }
}
