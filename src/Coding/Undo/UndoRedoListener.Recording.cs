using static Programming.PaletteScrollView;

namespace Programming;

/// <summary>
/// Makes one step of each interaction that edits the canvas: the snapshot is taken when it begins, and kept when it ends,
/// unless all blocks lie as they did.
/// </summary>
public sealed partial class UndoRedoListener
{
    private UndoEvent? activeEvent;

    /// <summary>How the blocks lay when <see cref="activeEvent"/> was taken.</summary>
    private string? oldBlocks;

    /// <summary>Takes the snapshot that becomes a step when the current interaction ends.</summary>
    public void SetActiveUndoEvent(UndoEvent.EventType eventType)
    {
        activeEvent = Handler.CurrentProject is null ? null : new UndoEvent(eventType);
        oldBlocks = Handler.CurrentProject?.DescribeBlocks();
    }

    /// <summary>Makes a step of the snapshot now, if anything has changed since.</summary>
    public void CloseActiveEvent()
    {
        if (activeEvent is not { } step)
            return;

        activeEvent = null;
        Handler.CurrentProject?.SaveCanvas();
        if (Handler.CurrentProject?.DescribeBlocks() != oldBlocks)
            AddUndoEvent(step);
    }

    private static UndoEvent.EventType? StepOpenedBy(InteractionLifespan? ended, InteractionLifespan? begun) => (ended, begun) switch
    {
        (_, BlockDragInteraction) => UndoEvent.EventType.Move,
        (PaletteViewInteraction, PaletteViewInstantiation) => UndoEvent.EventType.Instantiate,
        (_, InputAdornerInteractionLifespan or BigLibLifespan) => UndoEvent.EventType.AdornerValue,
        (_, DuplicationInteraction) => UndoEvent.EventType.Duplicate,
        _ => null,
    };

    private void OnLifespanChanged(InteractionLifespan? ended, InteractionLifespan? begun)
    {
        // Taking a block out of the palette and dragging it on are one step.
        if (ended is PaletteViewInstantiation && begun is BlockDragInteraction)
            return;

        // So are making a copy and carrying it to its place.
        if (StripDuplicator.HasEvent)
        {
            if (ended is not BlockDragInteraction)
                return;
            StripDuplicator.ClearCurrentEvent();
        }

        // A number that is only written otherwise, such as 1.0 for 1, is no change.
        if (ended is InputAdornerInteractionLifespan { HasValueChanged: false })
            activeEvent = null;

        CloseActiveEvent();
        if (StepOpenedBy(ended, begun) is { } eventType)
            SetActiveUndoEvent(eventType);
    }
}
