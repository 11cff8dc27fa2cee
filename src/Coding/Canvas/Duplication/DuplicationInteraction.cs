namespace Programming;

/// <summary>The next block that is touched is copied, with all that hangs from it.</summary>
internal sealed class DuplicationInteraction(Action? callbackOnDuplicationModeEntered, Action? callbackOnDuplicationModeExited) : InteractionLifespan
{
    public override bool Interruptable => true;

    public override void BeginLifespan() => callbackOnDuplicationModeEntered?.Invoke();

    public override void EndLifespan() => callbackOnDuplicationModeExited?.Invoke();

    public override bool TakeBlockTap(IBlock block, PointerEventData eventData)
    {
        StripDuplicator.DuplicateStrip(eventData, block);
        SetInteraction(null);
        StripDuplicator.PlaceActiveDuplicate();
        return true;
    }

    public override void TakePotentialBlockDrag(IBlock block, PointerEventData eventData)
    {
        StripDuplicator.DuplicateStrip(eventData, block);
        SetInteraction(null);
        StripDuplicator.InitializeEventsOnDuplicate();
    }
}
