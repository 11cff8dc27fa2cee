namespace Halix;

/// <summary>Holds the play button where it is, however many start blocks there are; the next one lets it go again.</summary>
public sealed class ToggleGlobalPlayBehaviour : TutorialStep
{
    private bool hasToggled;

    public override bool CoversPalette => true;

    /// <summary>For a tutorial that is given up half-way.</summary>
    internal static void Release() => UIManager.Instance.Get<DeviceConnectionPanel>()?.StartExecutionButton.SetBlockUIBehaviour(false);

    protected override void Setup()
    {
        if (!hasToggled && ConnectionPanel?.StartExecutionButton is { } play)
            play.SetBlockUIBehaviour(!play.BlockRegularUIBehaviour);
        hasToggled = true;
    }

    protected override bool CheckStepCompleted() => CompleteIf(true);
}
