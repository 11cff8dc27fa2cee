using Engine.Objects;

namespace Engine.Ui;

/// <summary>A component that works with the rectangle of its object.</summary>
[Needs(typeof(RectTransform))]
public abstract class UiComponent : Component
{
    public RectTransform RectTransform => (RectTransform)Transform;

    internal override bool IsRunning
    {
        get => base.IsRunning;
        set
        {
            base.IsRunning = value;
            MarkChanged();
            World.LayoutStamp++;
        }
    }

    /// <summary>To be called when it shows or works differently from before.</summary>
    public virtual void MarkChanged()
    {
        World.DrawingStamp++;
        Transform.SpreadChange();
    }

    /// <summary>Keeps a value, and marks the component as changed if it is a new one.</summary>
    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkChanged();
    }

    internal override void AttachTo(EngineObject newOwner, ComponentKind kind)
    {
        base.AttachTo(newOwner, kind);
        RectTransform.Adopt(this);
    }
}
