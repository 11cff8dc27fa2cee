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

    private readonly Queue<(long Number, double GivenUpAt)> underWay = new();
    private Action? waiting;

    /// <summary>The number of the newest, also of one that waits.</summary>
    public long Newest { get; private set; }

    public void Send(Action send)
    {
        Newest++;
        waiting = send;
        Proceed();
    }

    public void Confirm()
    {
        underWay.TryDequeue(out _);
        Proceed();
    }

    /// <summary>Whether the hub has confirmed that set-up, or isn't going to.</summary>
    public bool IsOver(long number)
    {
        Proceed();
        return !underWay.TryPeek(out var oldest) || oldest.Number > number;
    }

    public void Clear()
    {
        underWay.Clear();
        waiting = null;
    }

    private void Proceed()
    {
        while (underWay.TryPeek(out var oldest) && clock.Time > oldest.GivenUpAt)
            underWay.Dequeue();
        if (waiting is not { } send || underWay.Count >= MostUnderWay)
            return;

        waiting = null;
        underWay.Enqueue((Newest, clock.Time + Patience));
        send();
    }
}
