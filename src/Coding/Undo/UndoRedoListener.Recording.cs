using Modules.SnapSystem;
using static Programming.PaletteScrollView;

namespace Programming;

/// <summary>Makes one step of each interaction that edits the canvas: the snapshot is taken when it begins, and kept when it ends.</summary>
public sealed partial class UndoRedoListener
{
    private UndoEvent? activeEvent;

    /// <summary>Takes the snapshot that becomes a step when the current interaction ends.</summary>
    public void SetActiveUndoEvent(UndoEvent.EventType eventType) => activeEvent = Handler.CurrentProject is null ? null : new UndoEvent(eventType);

    /// <summary>Dragged blocks were dropped; what only came to be thrown away leaves no step.</summary>
    public void CheckCancelEvent(IDropZone? dropZone)
    {
        if (dropZone is DeletionDropZone && activeEvent?.eventType == UndoEvent.EventType.Instantiate)
            activeEvent = null;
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

        if (activeEvent is { } step)
        {
            activeEvent = null;
            Close(step, ended);
        }

        if (StepOpenedBy(ended, begun) is { } eventType)
            SetActiveUndoEvent(eventType);
    }

    private void Close(UndoEvent step, InteractionLifespan? ended)
    {
        switch (ended)
        {
            case DuplicationInteraction when !StripDuplicator.HasEvent:
            case InputAdornerInteractionLifespan { HasValueChanged: false }:
                break;

            // The drag that carries a copy away belongs to the step that made the copy.
            case not DuplicationInteraction when StripDuplicator.HasEvent:
                StripDuplicator.ClearCurrentEvent();
                Handler.RunAllBlockVisitors();
                break;

            default:
                AddUndoEvent(step);
                break;
        }
    }
}
