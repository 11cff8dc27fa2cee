using Engine.Objects;

namespace Engine.Input.Events;

/// <summary>Calls back for events on its object. It handles only the kinds that it has callbacks for.</summary>
public sealed class EventTrigger : Component
{
    private readonly List<Entry> entries = [];

    public void Add(EventKind kind, Action<EventData> callback) => entries.Add(new Entry(kind, callback));

    internal bool Has(EventKind kind)
    {
        foreach (var entry in entries)
        {
            if (entry.Kind == kind)
                return true;
        }

        return false;
    }

    internal void Raise(EventKind kind, EventData data)
    {
        for (var i = 0; i < entries.Count; i++)
        {
            if (entries[i].Kind == kind)
                entries[i].Callback(data);
        }
    }

    private readonly record struct Entry(EventKind Kind, Action<EventData> Callback);
}
