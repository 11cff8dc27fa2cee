using Engine.Input.Events;
using Engine.Ui;
using StandIns.Hubs;

namespace StandIns.HubTable;

/// <summary>
/// The hub can be knocked by a tap, and leans to where it is dragged. One that lies on its face while its button is awaited is
/// turned over instead: a child that was asked for the button would find none.
/// </summary>
internal sealed class HubGrip : UiComponent, IPointerClickHandler, IDragHandler
{
    private const float DegreesPerUnit = 0.5f;

    public SimulatedHub Hub { get; set; } = null!;

    public Lean Lean { get; set; } = null!;

    public void OnPointerClick(PointerEventData eventData)
    {
        if (eventData.IsDragging)
            return;

        var tilt = Hub.State.Tilt;
        if (tilt.IsUpsideDown && HubButton.IsAwaitedOn(Hub))
            tilt.IsUpsideDown = false;
        else
            tilt.Impacts++;
    }

    public void OnDrag(PointerEventData eventData) =>
        Lean.Arrow += eventData.Delta / GetComponent<Image>()!.Canvas!.ScaleFactor * DegreesPerUnit;
}
