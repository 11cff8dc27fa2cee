namespace Halix;

/// <summary>Waits for the child to leave the activity. No hand shows, and no action can follow.</summary>
public sealed class WaitForBackButtonInput : TutorialStep
{
    private CCBackButton? backButtonPanel;
    private bool uiPressed;

    public override void TearDown() => backButtonPanel?.onBackPressed -= OnBackPressed;

    protected override void Setup()
    {
        backButtonPanel = UIManager.Instance.Get<CCBackButton>();
        backButtonPanel?.onBackPressed += OnBackPressed;

        // The blocks stand still, but the child may run them again to show somebody.
        Canvas.SetBlockExecutionSingleTapAllowed(true);
    }

    /// <summary>It never raises its event: the press ends the flow.</summary>
    protected override bool CheckStepCompleted() => uiPressed;

    private void OnBackPressed()
    {
        uiPressed = true;
        Controller.OnLeftAsAsked();
    }
}
