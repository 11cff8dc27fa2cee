/*
 * Moves its transform with the pointer, in the world coordinates of the event's press camera,
 * which must not be null.
 */
using System.Numerics;
using Engine.Input.Events;
using Engine.Ui;

namespace Desktop.Workbench;

/// <summary>Follows the pointer that drags it, wherever its camera stands.</summary>
internal sealed class Draggable : UiComponent, IBeginDragHandler, IDragHandler
{
    private Vector3 grip;

    public void OnBeginDrag(PointerEventData eventData)
    {
        Transform.SetAsLastSibling();
        // Keeps the offset to the pointer, so that the block doesn't jump when the drag begins.
        grip = Transform.Position - PointUnder(eventData);
    }

    public void OnDrag(PointerEventData eventData) => Transform.Position = PointUnder(eventData) + grip;

    private Vector3 PointUnder(PointerEventData pointer) => pointer.PressCamera!.ScreenToWorld(new Vector3(pointer.Position, 0));
}
