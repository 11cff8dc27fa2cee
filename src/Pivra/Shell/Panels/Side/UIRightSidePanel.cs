using System.Collections;
using Pivra;

namespace Halix;

/// <summary>
/// Slides in from the right with what belongs to one of its two tabs; that tab then closes it again. It steps aside
/// for the model menu and for the creative canvas's panel.
/// </summary>
public sealed class UIRightSidePanel : CollapseablePanel
{
    private static readonly Pause Rest = Pause.Seconds(0.1);

    private EngineObject? currentContent;
    private bool isSliding;
    private bool isSwitching;

    /// <summary>The settings.</summary>
    [Authored]
    public Button PrimaryTab { get; set; } = null!;

    [Authored]
    public Image PrimaryTabIcon { get; set; } = null!;

    [Authored]
    public EngineObject PrimaryDefaultTarget { get; set; } = null!;

    /// <summary>What a tap on the primary tab opens while the panel is expanded; with none it closes the panel.</summary>
    public EngineObject? PrimaryTabTarget { get; set; }

    [Authored]
    public Button SecondaryTab { get; set; } = null!;

    [Authored]
    public Image SecondaryTabIcon { get; set; } = null!;

    [Authored]
    public EngineObject SecondaryDefaultTarget { get; set; } = null!;

    public EngineObject? SecondaryTabTarget { get; set; }

    /// <summary>Covers the screen behind the panel, and closes it.</summary>
    [Authored]
    public Button OverlayButton { get; set; } = null!;

    /// <summary>Slides it in forwards.</summary>
    [Authored]
    public UITranslateModifier ShowHideModifier { get; set; } = null!;

    /// <summary>Stands in for the icon of the tab that is open.</summary>
    [Authored]
    public Sprite CloseIcon { get; set; } = null!;

    /// <summary>From one room to the other it slides twice, with a frame between in which no tap may count either.</summary>
    private bool IsBusy => isSliding || isSwitching;

    public void TogglePrimary()
    {
        if (IsBusy)
            return;

        var wasCollapsed = IsCollapsed;
        var content = wasCollapsed ? PrimaryDefaultTarget : PrimaryTabTarget;
        if (content == null)
            Analytics.Instance?.TrackSettingsPanelClosed();
        else
            Analytics.Instance?.TrackSettingsPanelOpened();

        // The routine's first step collapses the panel, which resets both targets: so they are set after it.
        StartRoutine(SwitchPanel(content, content == null ? null : CloseIcon, null));
        PrimaryTabTarget = null;
        if (!wasCollapsed)
            SecondaryTabTarget = SecondaryDefaultTarget;
    }

    public void ToggleSecondary()
    {
        if (IsBusy)
            return;

        var wasCollapsed = IsCollapsed;
        var content = wasCollapsed ? SecondaryDefaultTarget : SecondaryTabTarget;
        StartRoutine(SwitchPanel(content, null, content == null ? null : CloseIcon));
        SecondaryTabTarget = null;
        if (!wasCollapsed)
            PrimaryTabTarget = PrimaryDefaultTarget;
    }

    public void OnOverlayButtonClicked()
    {
        // The shade may still be fading when the panel has stepped aside.
        if (!IsAside)
            StartRoutine(SwitchPanel(null, null, null));
    }

    public override void Expand()
    {
        base.Expand();
        Slide(reverse: false);
    }

    public override void Collapse()
    {
        base.Collapse();
        ResetTargets();
        PrimaryTabIcon.OverrideSprite = SecondaryTabIcon.OverrideSprite = null;
        Slide(reverse: true);
    }

    /// <summary>Slides out with what it shows, and in again with the new content if there is one.</summary>
    public IEnumerator SwitchPanel(EngineObject? targetContent, Sprite? primaryTabIconOverride, Sprite? secondaryTabIconOverride)
    {
        if (IsBusy)
            yield break;

        isSwitching = true;
        try
        {
            if (!IsCollapsed)
                Collapse();
            while (isSliding)
                yield return null;
            if (IsAside)
                yield break;

            PrimaryTabIcon.OverrideSprite = primaryTabIconOverride;
            SecondaryTabIcon.OverrideSprite = secondaryTabIconOverride;
            currentContent = targetContent;
            if (currentContent != null)
                Expand();
        }
        finally
        {
            isSwitching = false;
        }

        while (isSliding)
            yield return null;
    }

    protected override void DoSetup()
    {
        ResetTargets();
        PrimaryTab.Clicked += TogglePrimary;
        SecondaryTab.Clicked += ToggleSecondary;
        OverlayButton.Clicked += OnOverlayButtonClicked;
        StepAsideFor(UIManager.Instance?.Get<UICardboardPanel>());
        StepAsideFor(UIManager.Instance?.Get<UICreativeCanvasPanel>());
    }

    private void ResetTargets() => (PrimaryTabTarget, SecondaryTabTarget) = (PrimaryDefaultTarget, SecondaryDefaultTarget);

    private void Slide(bool reverse)
    {
        if (!reverse)
            currentContent?.SetActive(true);
        ShowHideModifier.Reset(reverse);
        ShowHideModifier.Go(reverse, isImmediate: !Object.ActiveInHierarchy);
        if (Object.ActiveInHierarchy)
            StartRoutine(AwaitSlide(reverse));
        else
            EndSlide(reverse);
    }

    /// <summary>It also ends when the panel steps aside meanwhile, or the tabs would stay deaf for good.</summary>
    private IEnumerator AwaitSlide(bool reverse)
    {
        isSliding = true;
        try
        {
            while (ShowHideModifier.IsAnimating)
                yield return null;
            yield return Rest;
        }
        finally
        {
            EndSlide(reverse);
        }
    }

    private void EndSlide(bool reverse)
    {
        if (reverse)
            currentContent?.SetActive(false);
        isSliding = false;
    }
}
