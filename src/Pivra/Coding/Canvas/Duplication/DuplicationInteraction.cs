namespace Programming;

/// <summary>The next block that is touched is copied, with all that hangs from it.</summary>
public sealed class DuplicationInteraction(Action? callbackOnDuplicationModeEntered, Action? callbackOnDuplicationModeExited) : InteractionLifespan
{
    public override bool Interruptable => true;

    public override void BeginLifespan() => callbackOnDuplicationModeEntered?.Invoke();

    public override void EndLifespan() => callbackOnDuplicationModeExited?.Invoke();
}
