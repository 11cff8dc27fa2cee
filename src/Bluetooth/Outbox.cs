namespace Bluetooth;

/// <summary>
/// What waits for the radio on one connection. A program can send a hundred times as much as the radio carries, so where
/// many packets of one group wait, the oldest is dropped.
/// </summary>
public sealed class Outbox(string id, EventLines events)
{
    /// <summary>Not fewer, since one packet may build on another.</summary>
    private const int LargestGroup = 16;

    private readonly List<Packet> waiting = [];

    public bool IsEmpty => waiting.Count == 0;

    /// <summary>Null while none waits.</summary>
    public Packet? First => IsEmpty ? null : waiting[0];

    public void Add(Packet packet)
    {
        if (packet.GoesFirst)
        {
            DropAll(static other => other.MayBeDropped);
            waiting.Insert(waiting.FindLastIndex(static other => other.GoesFirst) + 1, packet);
            return;
        }

        waiting.Add(packet);
        if (packet.MayBeDropped)
            Limit(packet.Group);
    }

    public void RemoveFirst() => waiting.RemoveAt(0);

    public void DropAll() => DropAll(static _ => true);

    private void Limit(int group)
    {
        var (count, oldest) = (0, 0);
        for (var i = waiting.Count - 1; i >= 0; i--)
        {
            if (waiting[i].Group == group && waiting[i].MayBeDropped)
                (count, oldest) = (count + 1, i);
        }

        if (count <= LargestGroup)
            return;
        events.PacketDropped(id, waiting[oldest]);
        waiting.RemoveAt(oldest);
    }

    private void DropAll(Predicate<Packet> condition)
    {
        foreach (var packet in waiting)
        {
            if (condition(packet))
                events.PacketDropped(id, packet);
        }

        waiting.RemoveAll(condition);
    }
}
