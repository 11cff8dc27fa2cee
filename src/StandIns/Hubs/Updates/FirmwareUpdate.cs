namespace StandIns.Hubs.Updates;

/// <summary>How a hub is getting on with new firmware, by either way, and what is to go wrong with that.</summary>
public sealed class FirmwareUpdate
{
    private (Mishap Mishap, int Message)? planned;
    private Mishap? befallen;
    private double workLeft;
    private Action? afterWork;

    public UpdateStage Stage { get; private set; }

    /// <summary>How much of the image has come, from 0 to 1.</summary>
    public float Progress { get; private set; }

    /// <summary>The hub has nothing to run: it starts as its boot loader until an update succeeds.</summary>
    public bool IsErased { get; internal set; }

    /// <summary>Counts the requests for boot mode, and all messages to the boot loader and the download service.</summary>
    public int MessagesReceived { get; private set; }

    /// <summary>While it writes its flash, packets wait in the phone.</summary>
    internal bool IsBusy => workLeft > 0 || befallen is Mishap.Stall or Mishap.CutLink;

    internal bool IsLinkCut => befallen == Mishap.CutLink;

    /// <summary>Lets it happen once.</summary>
    /// <param name="atMessage">Counted as <see cref="MessagesReceived"/> does, with 0 for the next.</param>
    public void Plan(Mishap mishap, int atMessage = 0) => planned = (mishap, MessagesReceived + atMessage);

    /// <returns>Whether the message that has just come gets through.</returns>
    internal bool Admit()
    {
        if (planned?.Message == MessagesReceived)
            befallen = planned.Value.Mishap;
        MessagesReceived++;
        return befallen is null or Mishap.Refuse;
    }

    /// <summary>To be asked where the hub could say no.</summary>
    internal bool TakeRefusal()
    {
        if (befallen != Mishap.Refuse)
            return false;
        befallen = null;
        return true;
    }

    internal void Enter(UpdateStage stage, float progress = 0) => (Stage, Progress) = (stage, progress);

    internal void Work(double seconds, Action? then = null)
    {
        workLeft += seconds;
        afterWork = then;
    }

    internal void Advance(double seconds)
    {
        // What a frame has beyond the work under way is there for the next: several short jobs fit into one.
        workLeft = Math.Max(workLeft, 0) - seconds;
        if (workLeft > 0 || afterWork is not { } then)
            return;
        afterWork = null;
        then();
    }

    /// <summary>What has come of an image is of no use without the rest.</summary>
    internal void ConnectionEnded(bool isBootLoader)
    {
        (befallen, workLeft, afterWork) = (null, 0, null);
        if (Stage != UpdateStage.Loaded)
            Enter(isBootLoader ? UpdateStage.Waiting : UpdateStage.None);
    }
}
