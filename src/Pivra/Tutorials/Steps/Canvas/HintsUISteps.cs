namespace Halix;

/// <summary>Pulls the hints down or pushes them up, without waiting for them to get there.</summary>
public abstract class HintsUIStep(bool isVisible) : TutorialStep
{
    public override bool LeavesHintsOpen => true;

    public override bool CoversPalette => true;

    protected override void Setup() => HintsPanel?.SetHintsVisible(isVisible);

    protected override bool CheckStepCompleted() => CompleteIf(true);
}

public sealed class ShowHintsUI() : HintsUIStep(isVisible: true);

public sealed class HideHintsUI() : HintsUIStep(isVisible: false);
