namespace Halix;

/// <summary>
/// Has the open project saved when the child rests after a change, so that a crash or an empty battery takes no more than
/// the last moments.
/// </summary>
public sealed class WorkKeeper : Component
{
    /// <summary>In seconds: no save falls between two moves of the same thought.</summary>
    private const double Rest = 5;

    private double? changedAt;

    private bool IsAtWork => World.Input.Mouse.IsHeld || World.Input.TouchScreen.Touches.Count > 0;

    protected override void OnCreated() => ZIBHub.CanvasInteractionEventHandler.onBlocksChanged += NoteChange;

    /// <summary>A program keeps its frames for itself, and is saved when it has ended.</summary>
    protected override void OnUpdate()
    {
        if (changedAt is null)
            return;

        if (IsAtWork)
            NoteChange();
        if (World.Clock.Time < changedAt + Rest || ZIBHub.ExecutionEngineEventHandler.IsExecuting)
            return;

        changedAt = null;
        ZIBHub.ProjectHandle?.Save(forceSave: false, onDoneSaving: null, generateThumbnail: false);
    }

    private void NoteChange() => changedAt = World.Clock.Time;
}
