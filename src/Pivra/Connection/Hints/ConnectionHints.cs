/*
 * Waits a while for a hub, then swaps the screen's headline and picture for a set of paged hints.
 * PrepHints starts the timer, NextHint turns the pages and EndHints puts the screen back. The
 * field count holds the current page and indexes both the sprites and the localised texts, so the
 * two must keep the order of HintType.
 */
using Pivra;

namespace Halix;

/// <summary>The three connection hints for a screen with a headline and a picture of its own, whose place they take.</summary>
public sealed class ConnectionHints : Component
{
    private const double Patience = 15;

    private Routine? waiting;
    private int count;

    public enum HintType
    {
        Batteries = 0,
        Bluetooth = 1,
        Web = 2,
    }

    [Authored]
    public EngineObject HintsGroup { get; set; } = null!;

    [Authored]
    public Button NextBtn { get; set; } = null!;

    [Authored]
    public Label HintsOutput { get; set; } = null!;

    [Authored]
    public EngineObject HeadlineObj { get; set; } = null!;

    [Authored]
    public Image ConnectionIllustration { get; set; } = null!;

    /// <summary>One for each <see cref="HintType"/>.</summary>
    [Authored]
    public List<Sprite> HintSprites { get; set; } = [];

    /// <summary>Shows them after a while, unless they are ended before.</summary>
    public void PrepHints()
    {
        count = 0;
        StopRoutine(waiting);
        // The page is read when the timer fires, not when it is set, so hints that were opened and
        // turned in the meantime stay on their page.
        waiting = this.CallAfter(Patience, () => ShowHints((HintType)count));
    }

    public void ShowHints(HintType typeToStartAt = HintType.Batteries)
    {
        count = (int)typeToStartAt;
        HeadlineObj.SetActive(false);
        HintsGroup.SetActive(true);
        ShowPage();
    }

    public void NextHint()
    {
        // On the last page count stays put: with three texts it goes 0, 1, 2, and a further press
        // leads to the help page behind the parental gate and stops the scan, while the same hint
        // is drawn again.
        if (count < ConnectionLocalization.HintsContent.Length - 1)
        {
            count++;
        }
        else
        {
            Analytics.Instance?.TrackConnectionHintsFailedToEstablishConnection();
            ConnectionHelp.OpenBehindGate(World, onCancel: null);
            ZIBHub.DeviceConnectionController.StopScanning();
        }

        ShowPage();
    }

    public void EndHints()
    {
        StopRoutine(waiting);
        Illustrate(null);
        HeadlineObj.SetActive(true);
        HintsGroup.SetActive(false);
    }

    protected override void OnFirstUpdate()
    {
        NextBtn.Clicked += NextHint;
        HintsGroup.SetActive(false);
    }

    private void ShowPage()
    {
        Illustrate(HintSprites[count]);
        HintsOutput.Text = ConnectionLocalization.HintsContent[count];
    }

    private void Illustrate(Sprite? hint)
    {
        ConnectionIllustration.OverrideSprite = hint;
        ConnectionIllustration.SetNaturalSize();
    }
}
