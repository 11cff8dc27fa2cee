/*
 * Ties each kind of event to a handler interface, the data it carries and the method to call, for
 * EventKind to find handlers and send to them. Each property builds its kind once and keeps it,
 * because EventTrigger compares kinds by reference: a new instance at each read would match no
 * entry.
 */
namespace Engine.Input.Events;

/// <summary>The kinds of event that pointers and the selection bring.</summary>
public static class EventKinds
{
    /// <summary>
    /// The property's name arrives through CallerMemberName, so ToString gives "Enter".
    /// </summary>
    public static EventKind Enter { get; } = new EventKind<IPointerEnterHandler, PointerEventData>((handler, data) => handler.OnPointerEnter(data));

    public static EventKind Exit { get; } = new EventKind<IPointerExitHandler, PointerEventData>((handler, data) => handler.OnPointerExit(data));

    public static EventKind Down { get; } = new EventKind<IPointerDownHandler, PointerEventData>((handler, data) => handler.OnPointerDown(data));

    public static EventKind Up { get; } = new EventKind<IPointerUpHandler, PointerEventData>((handler, data) => handler.OnPointerUp(data));

    public static EventKind Click { get; } = new EventKind<IPointerClickHandler, PointerEventData>((handler, data) => handler.OnPointerClick(data));

    public static EventKind PotentialDrag { get; } = new EventKind<IPotentialDragHandler, PointerEventData>((handler, data) => handler.OnInitializePotentialDrag(data));

    public static EventKind BeginDrag { get; } = new EventKind<IBeginDragHandler, PointerEventData>((handler, data) => handler.OnBeginDrag(data));

    public static EventKind Drag { get; } = new EventKind<IDragHandler, PointerEventData>((handler, data) => handler.OnDrag(data));

    public static EventKind EndDrag { get; } = new EventKind<IEndDragHandler, PointerEventData>((handler, data) => handler.OnEndDrag(data));

    public static EventKind Scroll { get; } = new EventKind<IScrollHandler, PointerEventData>((handler, data) => handler.OnScroll(data));

    /// <summary>
    /// Sent with a plain EventData, the cast for an ITypeHandler throws; that is logged, and Send
    /// still returns true.
    /// </summary>
    public static EventKind Type { get; } = new EventKind<ITypeHandler, TypeEventData>((handler, data) => handler.OnType(data));

    public static EventKind Submit { get; } = new EventKind<ISubmitHandler, EventData>((handler, data) => handler.OnSubmit(data));

    /// <summary>
    /// EventSystem.Select sends this after Deselect, and only if no handler changed the selection
    /// meanwhile.
    /// </summary>
    public static EventKind Select { get; } = new EventKind<ISelectHandler, EventData>((handler, data) => handler.OnSelect(data));

    /// <summary>
    /// Selected has already changed when the old object hears this.
    /// </summary>
    public static EventKind Deselect { get; } = new EventKind<IDeselectHandler, EventData>((handler, data) => handler.OnDeselect(data));
}
