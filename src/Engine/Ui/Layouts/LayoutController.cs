namespace Engine.Ui.Layouts;

/// <summary>A component that sizes or places rectangles: once a frame before drawing, when anything in the layout has changed.</summary>
public abstract class LayoutController : UiComponent
{
    public override void MarkChanged() => World.LayoutStamp++;

    protected internal override void OnEnabled() => World.Layout.Add(this);

    protected internal override void OnDisabled() => World.Layout.Remove(this);

    /// <summary>Whether it works on its children, which is done after its own size is settled.</summary>
    internal virtual bool PlacesChildren => false;

    /// <summary>Called for the widths of everything from the top down, then for the heights.</summary>
    protected internal abstract void Arrange(Axis axis);
}
