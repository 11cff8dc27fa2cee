/*
 * Shifts a camera along X against the drag, so that the scene seems to follow the pointer.
 */
using Engine.Cameras;
using Engine.Input.Events;
using Engine.Objects;
using Engine.Ui;

namespace Desktop.Workbench;

/// <summary>Moves a camera sideways while its object is dragged.</summary>
internal sealed class LookAround : UiComponent, IDragHandler
{
    private const float MetersPerPixel = 0.01f;

    [Authored]
    public Camera? Camera { get; set; }

    public void OnDrag(PointerEventData eventData)
    {
        var place = Camera!.Transform.Position;
        // Dragging 50 pixels to the right moves the camera 0.5 to the left, and X stays within -2
        // to 2.
        Camera.Transform.Position = place with { X = Math.Clamp(place.X - eventData.Delta.X * MetersPerPixel, -2, 2) };
    }
}
