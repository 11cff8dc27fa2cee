using Engine.Objects;

namespace Engine.Input.Events;

/// <summary>
/// Keeps double clicks together. When the first click opens or closes something, the second one finds another object in
/// that place, which it isn't meant for.
/// </summary>
internal sealed class LastClick
{
    /// <summary>In seconds. Whoever still clicks after that means what is there now.</summary>
    private const double Reach = 1;

    private readonly WeakReference<EngineObject?> clicked = new(null);
    private double time = double.NegativeInfinity;

    public void Note(EngineObject handler, double now)
    {
        clicked.SetTarget(handler);
        time = now;
    }

    /// <summary>Whether the press belongs to the last click, and not to the object that it has hit. Ask it of every press.</summary>
    public bool Claims(PointerEventData press, double now)
    {
        if (press.ClickCount <= 1)
            time = double.NegativeInfinity;
        return now - time < Reach && !IsMeant(press.ClickHandler);
    }

    private bool IsMeant(EngineObject? hit) =>
        clicked.TryGetTarget(out var handler) && handler == hit && hit.GetComponent<SingleStep>() is null;
}
