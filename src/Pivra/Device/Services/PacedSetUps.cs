namespace KivoDeviceSDK;

/// <summary>
/// Sends the set-ups of a port no faster than the hub confirms them, since a loop may have one in every pass, and the radio
/// drops none. Of those that wait, only the newest counts.
/// </summary>
internal sealed class PacedSetUps(Clock clock)
{
    /// <summary>Not fewer, since what a light is told goes by the set-up before it.</summary>
    private const int MostUnderWay = 16;

    /// <summary>In seconds. A set-up that the hub refuses is never confirmed.</summary>
    private const double Patience = 1;

    private readonly Queue<double> sentAt = new();
    private Action? waiting;

    /// <summary>Whether there is one that the hub hasn't confirmed.</summary>
    public bool IsUnderWay
    {
        get
        {
            while (sentAt.TryPeek(out var oldest) && clock.Time - oldest > Patience)
                sentAt.Dequeue();
            return sentAt.Count > 0;
        }
    }

    public void Send(Action send)
    {
        if (IsUnderWay && sentAt.Count >= MostUnderWay)
        {
            waiting = send;
            return;
        }

        waiting = null;
        sentAt.Enqueue(clock.Time);
        send();
    }

    public void Confirm()
    {
        sentAt.TryDequeue(out _);
        if (waiting is { } next)
            Send(next);
    }

    public void Clear()
    {
        sentAt.Clear();
        waiting = null;
    }
}
