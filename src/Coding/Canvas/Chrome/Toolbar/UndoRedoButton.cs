namespace Programming;

/// <summary>Takes a step back or forth, and is locked while there is none.</summary>
internal sealed class UndoRedoButton : Component
{
    private Button button = null!;

    public enum UndoRedoMode
    {
        Undo = 0,
        Redo = 1,
    }

    [Authored]
    public UndoRedoMode Mode { get; set; }

    public void OnClick()
    {
        if (Mode == UndoRedoMode.Redo)
            ZIBInterface.Instance?.Redo();
        else
            ZIBInterface.Instance?.Undo();
    }

    public void OnUndoRedoCountChanged(int undoCount, int redoCount) => button.Interactable = (Mode == UndoRedoMode.Redo ? redoCount : undoCount) > 0;

    /// <summary>Switches the pair of buttons, unless that is off already.</summary>
    public void Toggle(bool activate)
    {
        if (button.Object.Parent is { ActiveSelf: true } pair)
            pair.SetActive(activate);
        Refresh();
    }

    protected override void OnCreated()
    {
        button = Object.GetComponentInChildren<Button>(withInactive: true)!;
        button.Clicked += OnClick;
    }

    protected override void OnFirstUpdate()
    {
        ZIBInterface.Instance?.OnUndoRedoCountChanged += OnUndoRedoCountChanged;
        Refresh();
    }

    protected override void OnDestroyed() => ZIBInterface.Instance?.OnUndoRedoCountChanged -= OnUndoRedoCountChanged;

    private void Refresh() => button.Interactable = Mode == UndoRedoMode.Redo ? UndoRedoListener.Instance.HasRedoActions : UndoRedoListener.Instance.HasUndoActions;
}
