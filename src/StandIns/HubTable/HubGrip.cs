using Engine.Input.Events;
using Engine.Ui;
using StandIns.Hubs.Devices;

namespace StandIns.HubTable;

/// <summary>The hub can be knocked by a tap, and leans to where it is dragged.</summary>
internal sealed class HubGrip : UiComponent, IPointerClickHandler, IDragHandler
{
    private const float DegreesPerUnit = 0.5f;

    public Tilt Tilt { get; set; } = null!;

    public Lean Lean { get; set; } = null!;

    public void OnPointerClick(PointerEventData eventData)
    {
        if (!eventData.IsDragging)
            Tilt.Impacts++;
    }

    public void OnDrag(PointerEventData eventData) =>
        Lean.Arrow += eventData.Delta / GetComponent<Image>()!.Canvas!.ScaleFactor * DegreesPerUnit;
}
