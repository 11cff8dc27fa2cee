using System.Collections;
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

    /// <summary>Whether anything was ever done on the open canvas since the project was opened. Deleted composite blocks don't count.</summary>
    public bool HasCanvasSteps => current.Undo.Count + current.Redo.Count > 0;

    private static ICanvasHandler Handler => CanvasHandler.Instance;

    private static bool IsAnythingMoving => AnimationHelper.Instance.IsRunningAnimationQueue || CameraManager.Instance.IsAnimating;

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
            Handler.CurrentProject?.MarkChanged();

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

    /// <summary>For a canvas that has been changed while another was open: its snapshots would take that back too.</summary>
    public void ForgetSteps(string editedBlockID) => historiesByCanvas.Remove(editedBlockID);

    /// <summary>Waits until the camera and the palette are at rest. Does nothing while the user does something else.</summary>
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

    /// <summary>Applies the newest step that can be applied. Newer ones are lost; when none can be applied, only the newest is.</summary>
    private void UpdateStacks(Stack<UndoEvent> fromStack, Stack<UndoEvent> toStack, Stack<UndoEvent> fromGlobalStack, Stack<UndoEvent> toGlobalStack)
    {
        if (IsSuspended || InteractionLifespan.CurrentInteraction is not null)
            return;

        // A block that shrinks away in the palette is deleted only at the end of that, whatever has been undone meanwhile.
        if (IsAnythingMoving)
        {
            AnimationHelper.Instance.StartRoutine(UpdateOnceAtRest());
            return;
        }

        var refused = new Stack<(Stack<UndoEvent> Home, UndoEvent Step)>();
        while (fromStack.Count + fromGlobalStack.Count > 0)
        {
            var isGlobal = fromGlobalStack.Count > 0 && (fromStack.Count == 0 || fromGlobalStack.Peek().timestamp > fromStack.Peek().timestamp);
            var home = isGlobal ? fromGlobalStack : fromStack;
            var step = home.Pop();
            var opposite = step.Opposite();
            if (TryApply(step))
            {
                (isGlobal ? toGlobalStack : toStack).Push(opposite);
                refused.Clear();
                break;
            }

            // Of a snapshot that fails halfway, half the blocks lie there.
            if (!isGlobal)
                TryApply(opposite);
            refused.Push((home, step));
        }

        while (refused.Count > 1)
        {
            var (home, step) = refused.Pop();
            home.Push(step);
        }

        Handler.CurrentProject?.MarkChanged();
        CallStackSizesChanged();

        IEnumerator UpdateOnceAtRest()
        {
            var canvas = current;
            while (IsAnythingMoving)
                yield return null;
            if (current == canvas)
                UpdateStacks(fromStack, toStack, fromGlobalStack, toGlobalStack);
        }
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
