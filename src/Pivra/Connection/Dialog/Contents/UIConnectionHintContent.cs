/*
 * Leads through the battery, Bluetooth and web hints with a single button. SetContent takes the
 * three pages from the composition and shows the first, and each tap moves one page on. On the
 * last page a tap announces the parent gate and then opens it. The dots in the dialog read
 * CurrentHintIndex by themselves.
 */
namespace Halix;

/// <summary>Three things to try when no hub shows up. A tap on the last leads a grown-up to the online help.</summary>
public sealed class UIConnectionHintContent : AbstractConnectionDialogContent
{
    private CompositionContent[] pages = [];

    public event Action? onParentGateOpened;

    public event Action? onParentGateCancelled;

    [Authored]
    public Label Header { get; set; } = null!;

    [Authored]
    public Image Hint { get; set; } = null!;

    [Authored]
    public ButtonBehaviour NextHintButton { get; set; } = null!;

    [Authored]
    public UIModifier HintButtonVisibilityModifier { get; set; } = null!;

    public int CurrentHintIndex { get; private set; }

    public override void SetContent(CompositionContent content)
    {
        var hints = (HintCompositionContent)content;
        // The dots rely on this order.
        pages = [hints.BatteryHint, hints.BluetoothHint, hints.WebHint];
        ShowPage(0);
    }

    protected override void OnCreated() => NextHintButton.onClicked += NextHint;

    protected override void OnVisibilityTrue() => BringIn(NextHintButton, HintButtonVisibilityModifier);

    protected override void OnVisibilityFalse() => CurrentHintIndex = 0;

    private void NextHint()
    {
        // With three pages, taps lead from 0 to 1 and from 1 to 2. At 2 the test fails and the
        // gate opens.
        if (CurrentHintIndex < pages.Length - 1)
        {
            ShowPage(CurrentHintIndex + 1);
            return;
        }

        // Raised before the gate opens, so the panel has stopped the scan by then.
        onParentGateOpened?.Invoke();
        ConnectionHelp.OpenBehindGate(World, onParentGateCancelled);
    }

    private void ShowPage(int index)
    {
        CurrentHintIndex = index;
        (Header.Text, Hint.Sprite) = pages[index];
    }
}
