namespace Halix;

/// <summary>Asks before something is thrown away.</summary>
public sealed class DeleteDialogPanel : UIPanel
{
    private Action? onConfirmAction;

    [Authored]
    public ButtonBehaviour ConfirmButton { get; set; } = null!;

    [Authored]
    public ButtonBehaviour CancelButton { get; set; } = null!;

    /// <param name="onConfirm">Runs once at the most.</param>
    public void Show(Action onConfirm)
    {
        onConfirmAction = onConfirm;
        Show(immediate: false);
    }

    public void OnConfirm()
    {
        var confirmed = onConfirmAction;
        onConfirmAction = null;
        confirmed?.Invoke();
        Hide(immediate: false);
    }

    public void OnCancel() => Hide(immediate: false);

    protected override void DoSetup()
    {
        ConfirmButton.onClicked += OnConfirm;
        CancelButton.onClicked += OnCancel;
    }
}
