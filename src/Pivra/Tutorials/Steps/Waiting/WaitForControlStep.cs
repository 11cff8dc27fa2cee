namespace Halix;

/// <summary>Base of the steps that have play or stop pressed.</summary>
public abstract class WaitForControlStep : TutorialStep
{
    private BaseControl? control;
    private bool _clicked;

    public override void TearDown() => control?.onClicked -= OnClicked;

    protected override void Setup()
    {
        if (ConnectionPanel is null)
        {
            Skip("the screen has no such button.");
            return;
        }

        ConnectionPanel.SetInputEnabled(true);
        control = Prepare(ConnectionPanel);
        control.onClicked += OnClicked;
        Hand.ShowHandPressOn(control, TutorialHand.HandRotationFromLeft);
    }

    protected override bool CheckStepCompleted() => CompleteIf(_clicked);

    /// <returns>What is to be pressed.</returns>
    protected abstract BaseControl Prepare(DeviceConnectionPanel panel);

    private void OnClicked()
    {
        Hand.HideTutorialHand();
        _clicked = true;
    }
}

public sealed class WaitForGlobalStopInput : WaitForControlStep
{
    protected override BaseControl Prepare(DeviceConnectionPanel panel) => panel.StopExecutionButton;
}

public sealed class WaitForGlobalPlayInput : WaitForControlStep
{
    /// <summary>With fewer than two start blocks it would be out of sight.</summary>
    protected override BaseControl Prepare(DeviceConnectionPanel panel)
    {
        panel.StartExecutionButton.BringIntoView();
        return panel.StartExecutionButton;
    }
}
