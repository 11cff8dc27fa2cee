using Engine.Input.Events;
using Engine.Ui;
using StandIns.Hubs;

namespace StandIns.HubTable;

/// <summary>The hub's own button: it is pressed for as long as a finger rests on it, and switches on a hub that is off.</summary>
internal sealed class HubButton : UiComponent, IPointerDownHandler, IPointerUpHandler
{
    public SimulatedHub Hub { get; set; } = null!;

    public void OnPointerDown(PointerEventData eventData)
    {
        Hub.State.IsButtonPressed = true;
        Hub.SwitchOn();
    }

    public void OnPointerUp(PointerEventData eventData) => Hub.State.IsButtonPressed = false;
}
