using System.Numerics;
using Engine.Objects;

namespace Engine.Input.Events;

/// <summary>
/// Keeps double clicks together. When the first click opens or closes something, the second one finds another object in
/// that place, which it isn't meant for.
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

    /// <summary>Whether the press belongs to the last click, and not to the object that it has hit. Ask it of every press.</summary>
    public bool Claims(PointerEventData press)
    {
        if (press.ClickCount <= 1)
            time = double.NegativeInfinity;
        if (Now - time >= Reach)
            return false;

        // Who has only missed something, and tries again beside, finds all as it was.
        return clicked.TryGetTarget(out var handler) && handler == press.ClickHandler
            ? handler.GetComponent<SingleStep>() is not null
            : handler != EventKind.FindHandler(events.FindHit(place)?.Object, EventKinds.Click);
    }
}
