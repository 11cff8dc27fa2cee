/*
 * Serves two stages of a firmware update with one view: a request with a button, then a progress
 * bar. SetContent picks the stage from the composition's state and switches button, bar and
 * blockers to match. The panel calls it after the old view has gone and before this one is shown,
 * which matters because hiding switches both blockers off.
 */
namespace Halix;

/// <summary>Offers an update, which can't be declined, and then shows how far it has come.</summary>
public sealed class UIFirmwareContent : AbstractConnectionDialogContent
{
    /// <summary>
    /// Held from SetContent until the button is tapped.
    /// </summary>
    private ConfirmFlashFirmware? _confirmFlashFirmware;

    [Authored]
    public Label TextElement { get; set; } = null!;

    [Authored]
    public Image VisualContent { get; set; } = null!;

    /// <summary>From 0 to 100.</summary>
    [Authored]
    public Slider ProgressBar { get; set; } = null!;

    [Authored]
    public ButtonBehaviour ConfirmFlashButton { get; set; } = null!;

    [Authored]
    public Label ConfirmCaption { get; set; } = null!;

    /// <summary>Takes the touches around the dialog while the update is offered.</summary>
    [Authored]
    public EngineObject ConfirmBlocker { get; set; } = null!;

    /// <summary>The same while it runs.</summary>
    [Authored]
    public EngineObject InProgressBlocker { get; set; } = null!;

    public override void SetContent(CompositionContent content)
    {
        var firmware = (FirmWareCompositionContent)content;
        var isRequest = firmware.State == FirmWareCompositionContent.EState.Request;
        TextElement.Text = firmware.Header;
        VisualContent.Sprite = firmware.Illustration;
        _confirmFlashFirmware = firmware.ConfirmFirmwareFlash;
        ConfirmCaption.Text = firmware.ConfirmButtonText;
        ConfirmFlashButton.Object.SetActive(isRequest);
        ConfirmFlashButton.Interactable = isRequest;
        ProgressBar.Object.SetActive(!isRequest);
        ConfirmBlocker.SetActive(isRequest);
        InProgressBlocker.SetActive(!isRequest);
    }

    public void OnProgressUpdated(int progress) => ProgressBar.Value = progress;

    /// <summary>
    /// After this a tap on the button does nothing until SetContent brings a new callback.
    /// </summary>
    public void Unsubscribe() => _confirmFlashFirmware = null;

    protected override void OnCreated() => ConfirmFlashButton.onClicked += Confirm;

    /// <summary>
    /// Otherwise a second update would open with the bar where the last one left it.
    /// </summary>
    protected override void OnVisibilityTrue() => ProgressBar.Value = 0;

    protected override void OnVisibilityFalse()
    {
        ConfirmBlocker.SetActive(false);
        InProgressBlocker.SetActive(false);
    }

    private void Confirm()
    {
        // Cleared before the call, so a second tap finds null and can't start the update twice,
        // while a callback set during the call is kept.
        var confirm = _confirmFlashFirmware;
        Unsubscribe();
        confirm?.Invoke();
    }
}
