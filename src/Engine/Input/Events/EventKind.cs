using Engine.Objects;

namespace Engine.Input.Events;

/// <summary>
/// A kind of event that components can handle. <see cref="EventKinds"/> has the usual ones; for others make a new
/// <see cref="EventKind{THandler, TData}"/>.
/// </summary>
public abstract class EventKind(string name)
{
    /// <summary>The nearest object upwards that handles one of the kinds.</summary>
    public static EngineObject? FindHandler(EngineObject? from, params ReadOnlySpan<EventKind> kinds)
    {
        for (var place = from?.Transform; place != null; place = place.Parent)
        {
            foreach (var kind in kinds)
            {
                if (kind.IsHandledBy(place.Object))
                    return place.Object;
            }
        }

        return null;
    }

    public bool IsHandledBy(EngineObject target)
    {
        foreach (var component in target.AllComponents)
        {
            if (CanCall(component))
                return true;
        }

        return false;
    }

    /// <summary>Calls every component of the object that handles this kind, in order. An exception ends only that call.</summary>
    /// <returns>Whether there was any.</returns>
    public bool Send(EngineObject? target, EventData data)
    {
        if (!target.IsAlive())
            return false;

        var isHandled = false;
        var components = target.AllComponents;
        for (var i = 0; i < components.Count; i++)
        {
            if (!CanCall(components[i]))
                continue;
            isHandled = true;
            Call(components[i], data);
        }

        return isHandled;
    }

    /// <summary>Sends to the nearest object upwards that handles this kind.</summary>
    /// <returns>That object.</returns>
    public EngineObject? SendUpwards(EngineObject? from, EventData data)
    {
        var target = FindHandler(from, this);
        Send(target, data);
        return target;
    }

    public override string ToString() => name;

    protected abstract bool Handles(Component component);

    protected abstract void Handle(Component component, EventData data);

    private bool CanCall(Component component) =>
        component.IsActiveAndEnabled && !component.IsCondemned && (component is EventTrigger trigger ? trigger.Has(this) : Handles(component));

    private void Call(Component component, EventData data)
    {
        try
        {
            if (component is EventTrigger trigger)
                trigger.Raise(this, data);
            else
                Handle(component, data);
        }
        catch (Exception error)
        {
            component.World.Log.Write(error);
        }
    }
}
