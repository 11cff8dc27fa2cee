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
            World.DrawingStamp++;
        }
    }

    internal override void AttachTo(EngineObject newOwner, ComponentKind kind)
    {
        base.AttachTo(newOwner, kind);
        RectTransform.Adopt(this);
    }
}
