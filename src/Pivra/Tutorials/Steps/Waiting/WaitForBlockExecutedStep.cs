/*
 * Listens for the end of one block's execution and for the stop button, and lets the check in each
 * frame turn either into completion. Setup finds the block's id first, since both the reminder and
 * the event handler depend on it. The handlers only set a flag, so the step ends at the next check
 * and not inside the event.
 */
using Programming;

namespace Halix;

/// <summary>Waits until one block has run to its end, or stop is pressed.</summary>
public sealed class WaitForBlockExecutedStep : TutorialSingleBlockStep
{
    private RunReminder reminder = null!;
    private string? blockId;
    private bool completed;

    public override void TearDown()
    {
        ExecutionEvents.onExecutionStartedOrEnded -= OnExecutionStartedOrEnded;
        ConnectionPanel?.StopExecutionButton.onClicked -= OnStopButtonClicked;
    }

    protected override void Setup()
    {
        base.Setup();
        blockId = RequireBlock();
        reminder = new RunReminder(Hand, blockId);
        ExecutionEvents.onExecutionStartedOrEnded += OnExecutionStartedOrEnded;
        ConnectionPanel?.StopExecutionButton.onClicked += OnStopButtonClicked;
    }

    protected override bool CheckStepCompleted()
    {
        reminder.Update();
        return CompleteIf(completed);
    }

    private void OnExecutionStartedOrEnded(ExecutionType type, string instructionId, bool started, EngineObject? block, object? strip) =>
        completed |= !started && instructionId == blockId;

    private void OnStopButtonClicked() => completed = true;
}
