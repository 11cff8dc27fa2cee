/*
 * Passes four pointer events on to whatever delegates are set at that moment, and keeps no state
 * of its own. GateBehaviour adds its methods when created and removes them when destroyed; a click
 * arrives there without its event data.
 */
namespace Halix;

/// <summary>What the child pulls or taps to open a <see cref="GateBehaviour"/>.</summary>
public sealed class GateHandle : Component, IBeginDragHandler, IDragHandler, IEndDragHandler, IPointerClickHandler
{
    public Action<PointerEventData>? onBeginDrag;
    public Action<PointerEventData>? onDrag;
    public Action<PointerEventData>? onEndDrag;
    public Action? onClicked;

    public void OnBeginDrag(PointerEventData eventData) => onBeginDrag?.Invoke(eventData);

    public void OnDrag(PointerEventData eventData) => onDrag?.Invoke(eventData);

    public void OnEndDrag(PointerEventData eventData) => onEndDrag?.Invoke(eventData);

    public void OnPointerClick(PointerEventData eventData) => onClicked?.Invoke();
}
