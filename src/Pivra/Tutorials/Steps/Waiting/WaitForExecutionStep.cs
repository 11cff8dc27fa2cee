using Programming;

namespace Halix;

/// <summary>Waits until a strip has run, or stop is pressed, and all has come to rest. Listening triggers and coasting motors don't count.</summary>
public sealed class WaitForExecutionStep : TutorialStep
{
    private RunReminder reminder = null!;
    private bool hasExecuted;

    public override void TearDown()
    {
        ExecutionEvents.onExecutionStartedOrEnded -= OnExecutionStartedOrEnded;
        ConnectionPanel?.StopExecutionButton.onClicked -= OnStopButtonClicked;
    }

    protected override void Setup()
    {
        reminder = new RunReminder(Hand, blockId: null);
        ExecutionEvents.onExecutionStartedOrEnded += OnExecutionStartedOrEnded;
        ConnectionPanel?.StopExecutionButton.onClicked += OnStopButtonClicked;
        hasExecuted |= RunReminder.IsExecuting;
    }

    protected override bool CheckStepCompleted()
    {
        reminder.Update();
        hasExecuted |= RunReminder.IsExecuting;
        return CompleteIf(hasExecuted && !RunReminder.IsExecuting);
    }

    /// <summary>A short strip begins and ends between two frames.</summary>
    private void OnExecutionStartedOrEnded(ExecutionType type, string instructionId, bool started, EngineObject? block, object? strip) => hasExecuted |= started;

    private void OnStopButtonClicked() => hasExecuted = true;
}
