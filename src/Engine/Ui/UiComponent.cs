using Engine.Objects;

namespace Engine.Ui;

/// <summary>A component that works with the rectangle of its object.</summary>
[Needs(typeof(RectTransform))]
public abstract class UiComponent : Component
{
    public RectTransform RectTransform => (RectTransform)Transform;
}
