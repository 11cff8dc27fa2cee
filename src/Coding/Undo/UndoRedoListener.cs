using Kivo.Logger;
using Modules.Common.Manager;
using Modules.SnapSystem;
using Pivra;

namespace Programming;

/// <summary>
/// Undoes and redoes. A step is a snapshot of the whole canvas, and each canvas has its own steps; those that delete a
/// composite block are seen from all canvases.
/// </summary>
public sealed partial class UndoRedoListener : IManager
{
    private static readonly ILog Logger = LogManager.GetLogger<UndoRedoListener>();
    private static readonly ClassWide<UndoRedoListener> Registered = new();

    private readonly Dictionary<string, History> historiesByCanvas = [];
    private History global = new();
    private History current = new();
    private OnStackSizeChanged? onStackSizesChanged;

    public delegate void OnStackSizeChanged(int undoCount, int redoCount);

    public static UndoRedoListener Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(CanvasHandler), typeof(InteractionAudioBank)];

    /// <summary>While a step is being applied.</summary>
    public bool IsSuspended { get; set; }

    public bool HasUndoActions => UndoCount > 0;

    public bool HasRedoActions => RedoCount > 0;

    public bool HasCanvasChanged => HasUndoActions || HasRedoActions;

    private static ICanvasHandler Handler => CanvasHandler.Instance;

    private int UndoCount => current.Undo.Count + global.Undo.Count;

    private int RedoCount => current.Redo.Count + global.Redo.Count;

    public void Initialize(IManagerBundle bundle)
    {
        Registered.Value = this;
        InteractionLifespan.RegisterOnLifespanChanged(OnLifespanChanged);
    }

    public void TearDown() => InteractionLifespan.UnregisterOnLifespanChanged(OnLifespanChanged);

    public void RegisterOnUndoRedoCountChanged(OnStackSizeChanged listener) => onStackSizesChanged += listener;

    /// <summary>Records a step after the edit that it takes back. What could be redone is forgotten.</summary>
    public void AddUndoEvent(UndoEvent step)
    {
        if (step.eventType == UndoEvent.EventType.BlockDefinitionDeleted)
        {
            global.Undo.Push(step);
        }
        else
        {
            current.Undo.Push(step);

            // The visitors read the record. A drag has written it as it ended.
            if (step.eventType != UndoEvent.EventType.Move)
                Handler.CurrentProject?.SaveCanvas();
        }

        current.Redo.Clear();
        global.Redo.Clear();
        CallStackSizesChanged();
    }

    /// <param name="editedBlockID">The composite block whose canvas has been opened; none for the main canvas.</param>
    public void ChangeStacks(string? editedBlockID)
    {
        var key = editedBlockID ?? "";
        current = historiesByCanvas[key] = historiesByCanvas.GetValueOrDefault(key) ?? new History();
        CallStackSizesChanged();
    }

    public void ClearStacks()
    {
        historiesByCanvas.Clear();
        (current, global, activeEvent) = (new History(), new History(), null);
        onStackSizesChanged?.Invoke(0, 0);
    }

    /// <summary>Does nothing while the user does something else, the camera is on its way, or a block comes or goes in the palette.</summary>
    public void Undo()
    {
        if (!HasUndoActions)
            return;

        SnapSystemConfiguration.SnapSoundRepo?.PlaySound("Undo");
        UpdateStacks(current.Undo, current.Redo, global.Undo, global.Redo);
    }

    /// <inheritdoc cref="Undo"/>
    public void Redo()
    {
        if (!HasRedoActions)
            return;

        SnapSystemConfiguration.SnapSoundRepo?.PlaySound("Redo");
        UpdateStacks(current.Redo, current.Undo, global.Redo, global.Undo);
    }

    /// <exception cref="InvalidDataException">It is from before a composite block was changed or put to use, and fits no more.</exception>
    private static void Load(UndoEvent snapshot)
    {
        var project = Handler.CurrentProject!;
        var wasSound = project.FindFault() is null;
        if (string.IsNullOrEmpty(snapshot.editedBlock))
            Handler.LoadMainCanvas((string)snapshot.eventData);
        else
            Handler.LoadCompositeBlock((string)snapshot.eventData);
        project.SaveCanvas();
        if (wasSound && project.FindFault() is { } fault)
            throw new InvalidDataException(fault);
    }

    /// <summary>Applies the newest step that can be applied; those that can't are lost.</summary>
    private void UpdateStacks(Stack<UndoEvent> fromStack, Stack<UndoEvent> toStack, Stack<UndoEvent> fromGlobalStack, Stack<UndoEvent> toGlobalStack)
    {
        if (IsSuspended || InteractionLifespan.CurrentInteraction is not null || CameraManager.Instance.IsAnimating)
            return;

        // A block that shrinks away in the palette is deleted only at the end of that, whatever has been undone meanwhile.
        if (AnimationHelper.Instance.IsRunningAnimationQueue)
            return;

        while (fromStack.Count + fromGlobalStack.Count > 0)
        {
            var isGlobal = fromGlobalStack.Count > 0 && (fromStack.Count == 0 || fromGlobalStack.Peek().timestamp > fromStack.Peek().timestamp);
            var step = (isGlobal ? fromGlobalStack : fromStack).Pop();
            var opposite = step.Opposite();
            if (TryApply(step))
            {
                (isGlobal ? toGlobalStack : toStack).Push(opposite);
                break;
            }

            // Of a snapshot that fails halfway, half the blocks lie there.
            if (!isGlobal)
                TryApply(opposite);
        }

        Handler.CurrentProject?.MarkChanged();
        CallStackSizesChanged();
    }

    private bool TryApply(UndoEvent step)
    {
        IsSuspended = true;
        try
        {
            ApplyEvent(step);
            return true;
        }
        catch (Exception error)
        {
            Logger.Error("Failed to apply UndoEvent: " + error.Message + " - " + error.StackTrace);
            return false;
        }
        finally
        {
            IsSuspended = false;
        }
    }

    private void ApplyEvent(UndoEvent step)
    {
        var wasRunning = ExecutionEngine.Instance.CurrentExecution is not null;
        ExecutionManager.Instance.FullStop();
        if (wasRunning)
            InteractionAudioBank.Instance?.PlayNow("Interrupt");

        var cameraPosition = CameraManager.Instance.CameraWorldPosition;
        if (step.eventData is not CompositeBlockUndoEventData deleted)
            Load(step);
        else if (step.isUndo)
            BlockDeletion.Undo(deleted);
        else
            BlockDeletion.Redo(deleted);
        CameraManager.Instance.CameraWorldPosition = cameraPosition;
    }

    private void CallStackSizesChanged()
    {
        Handler.RunAllBlockVisitors();
        onStackSizesChanged?.Invoke(UndoCount, RedoCount);
    }

    private sealed class History
    {
        public Stack<UndoEvent> Undo { get; } = [];

        public Stack<UndoEvent> Redo { get; } = [];
    }
}
