/*
 * Shares the work of a step that ends on one button press, while subclasses only choose the
 * button. Setup asks ControlOn for it, subscribes and points the hand at it; the click sets a flag
 * that the next check reports. Without a button the step is skipped.
 */
namespace Halix;

/// <summary>Base of the steps that have play or stop pressed.</summary>
public abstract class WaitForControlStep : TutorialStep
{
    /// <summary>
    /// Kept so that TearDown unsubscribes from the very control that Setup subscribed to.
    /// </summary>
    private BaseControl? control;
    private bool _clicked;

    public override void TearDown() => control?.onClicked -= OnClicked;

    protected override void Setup()
    {
        control = ConnectionPanel is null ? null : ControlOn(ConnectionPanel);
        if (control is null)
        {
            Skip("the screen shows no such button.");
            return;
        }

        ConnectionPanel!.SetInputEnabled(true);
        control.onClicked += OnClicked;
        Hand.ShowHandPressOn(control, TutorialHand.HandRotationFromLeft);
    }

    protected override bool CheckStepCompleted() => CompleteIf(_clicked);

    /// <returns>What is to be pressed; none while that is out of view.</returns>
    protected abstract BaseControl? ControlOn(DeviceConnectionPanel panel);

    private void OnClicked()
    {
        Hand.HideTutorialHand();
        _clicked = true;
    }
}

public sealed class WaitForGlobalStopInput : WaitForControlStep
{
    protected override BaseControl ControlOn(DeviceConnectionPanel panel) => panel.StopExecutionButton;
}

public sealed class WaitForGlobalPlayInput : WaitForControlStep
{
    /// <summary>
    /// A play button that isn't displayed counts as none, which makes Setup skip the step.
    /// </summary>
    protected override BaseControl? ControlOn(DeviceConnectionPanel panel) => panel.StartExecutionButton is { IsDisplayed: true } play ? play : null;
}
