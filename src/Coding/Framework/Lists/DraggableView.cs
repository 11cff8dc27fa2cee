using System.Numerics;
using Modules.Common.Extensions;

namespace Modules.Common.Lists;

/// <summary>Base of rows that are dragged by a grip.</summary>
/// <typeparam name="T">The kind of item that a row shows.</typeparam>
[Needs(typeof(LayoutElement))]
public abstract class DraggableView<T> : UiComponent, IDraggableView
{
    private Vector2 pointerDelta;
    private Func<float> getScale = () => 1;

    public event Action<IDraggableView>? OnViewBeginsDrag;

    public event Action<IDraggableView, Vector2>? OnViewDrag;

    public event Action<IDraggableView>? OnViewEndsDrag;

    public RectTransform RootTransform => RectTransform;

    public LayoutElement LayoutElement => GetComponent<LayoutElement>()!;

    /// <param name="receiver">The grip.</param>
    /// <param name="canvasScale">How many pixels a unit of the canvas has.</param>
    public void ConfigureReorderEvents(UiComponent receiver, Func<float> canvasScale)
    {
        getScale = canvasScale;
        receiver.AddEvent<PointerEventData>(BeginDrag, EventKinds.BeginDrag);
        receiver.AddEvent<PointerEventData>(Drag, EventKinds.Drag);
        receiver.AddEvent(() => OnViewEndsDrag?.Invoke(this), EventKinds.EndDrag);
    }

    private void BeginDrag(PointerEventData pointer)
    {
        pointerDelta = RootTransform.AnchoredPosition - (pointer.Position / getScale());
        OnViewBeginsDrag?.Invoke(this);
    }

    private void Drag(PointerEventData pointer)
    {
        RootTransform.SetAnchoredYPosition(pointerDelta.Y + (pointer.Position.Y / getScale()));
        OnViewDrag?.Invoke(this, pointer.Position);
    }
}
