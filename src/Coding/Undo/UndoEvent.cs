using Pivra;

namespace Programming;

/// <summary>One step to undo or to redo.</summary>
public sealed class UndoEvent
{
    /// <summary>Takes a snapshot of the open canvas.</summary>
    public UndoEvent(EventType eventType) => (this.eventType, eventData) = (eventType, CanvasHandler.Instance.GetCanvasAsJson());

    public UndoEvent(CompositeBlockUndoEventData data, bool isUndo) => (eventType, eventData, this.isUndo) = (EventType.BlockDefinitionDeleted, data, isUndo);

    public enum EventType
    {
        Instantiate = 0,

        /// <summary>Never recorded: blocks are thrown away by moving them.</summary>
        Delete = 1,

        Move = 2,
        AdornerValue = 3,
        Duplicate = 4,
        BlockDefinitionDeleted = 5,
    }

    public EventType eventType { get; }

    /// <summary>The text of a canvas, or a <see cref="CompositeBlockUndoEventData"/>.</summary>
    public object eventData { get; }

    /// <summary>For a deleted block: whether applying the step brings it back, or deletes it again.</summary>
    public bool isUndo { get; } = true;

    /// <summary>The composite block whose canvas was open; none for the main canvas.</summary>
    public string? editedBlock { get; } = CanvasHandler.Instance.EditedBlockId;

    public DateTime timestamp { get; } = App.Now;

    /// <summary>The step that takes this one back. Make it before this one is applied.</summary>
    public UndoEvent Opposite()
    {
        if (eventData is not CompositeBlockUndoEventData deleted)
            return new UndoEvent(eventType);

        // A block that is there may have got another recording since it came back.
        return new UndoEvent(isUndo ? deleted : CompositeBlockUndoEventData.Of(deleted.blockDefinition), !isUndo);
    }
}
