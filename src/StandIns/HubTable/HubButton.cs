using Engine.Input.Events;
using Engine.Ui;
using StandIns.Hubs;

namespace StandIns.HubTable;

/// <summary>
/// The hub's own button: it is pressed for as long as a finger rests on it, and switches on a hub that is off. Whoever presses it
/// has the hub at hand, so it also brings back one that was carried away.
/// </summary>
internal sealed class HubButton : UiComponent, IPointerDownHandler, IPointerUpHandler
{
    public SimulatedHub Hub { get; set; } = null!;

    /// <summary>Whether nothing goes on until somebody presses it.</summary>
    public static bool IsAwaitedOn(SimulatedHub hub) => !hub.IsOn || hub.State.Radio.IsOutOfReach;

    public void OnPointerDown(PointerEventData eventData)
    {
        Hub.State.Radio.IsOutOfReach = false;
        Hub.State.IsButtonPressed = true;
        Hub.SwitchOn();
    }

    public void OnPointerUp(PointerEventData eventData) => Hub.State.IsButtonPressed = false;
}
