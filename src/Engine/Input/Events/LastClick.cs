using System.Numerics;
using Engine.Objects;

namespace Engine.Input.Events;

/// <summary>
/// Keeps quick clicks together. When the first opens or closes something, the next ones find another object in that place,
/// which they aren't meant for.
/// </summary>
internal sealed class LastClick(EventSystem events)
{
    /// <summary>In seconds. Whoever still clicks after that means what is there now.</summary>
    private const double Reach = 1;

    private readonly WeakReference<EngineObject?> clicked = new(null);
    private Vector2 place;
    private double time = double.NegativeInfinity;

    private double Now => events.World.Clock.Time;

    /// <param name="handler">None if the click went to something that isn't of this world's objects.</param>
    public void Note(EngineObject? handler, Vector2 at)
    {
        clicked.SetTarget(handler);
        (place, time) = (at, Now);
    }

    public void Forget() => time = double.NegativeInfinity;

    /// <summary>Whether the press belongs to the last click, and not to the object that it has hit.</summary>
    public bool Claims(PointerEventData press)
    {
        if (press.ClickCount <= 1 || Now - time >= Reach)
            return false;

        // Who has only missed something, and tries again beside, finds all as it was.
        return clicked.TryGetTarget(out var handler) && handler == press.ClickHandler
            ? handler.GetComponent<SingleStep>()?.LeavesOut(press.ClickCount) == true
            : handler != EventKind.FindHandler(events.FindHit(place)?.Object, EventKinds.Click);
    }
}
