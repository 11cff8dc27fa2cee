using Engine.Cameras;
using Engine.Input.Events;
using Engine.Objects;
using Engine.Ui;

namespace Desktop.Workbench;

/// <summary>Turns the wheel over its object into a zoom.</summary>
internal sealed class WheelZoom : UiComponent, IScrollHandler
{
    [Authored]
    public Camera? Camera { get; set; }

    public void OnScroll(PointerEventData eventData) =>
        Camera!.OrthographicSize = Math.Clamp(Camera.OrthographicSize * MathF.Pow(0.9f, eventData.ScrollDelta.Y), 0.5f, 4);
}
