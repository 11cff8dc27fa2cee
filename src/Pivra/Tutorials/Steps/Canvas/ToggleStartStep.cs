using Programming;

namespace Halix;

/// <summary>Has a start block tapped, and ends as that runs.</summary>
public sealed class ToggleStartStep : TutorialSingleBlockStep
{
    private string? blockID;
    private bool hasExecuted;

    public override void TearDown() => ExecutionEvents.onExecutionStartedOrEnded -= OnExecutionStartedOrEnded;

    protected override void Setup()
    {
        base.Setup();
        if ((blockID = RequireBlock()) is null)
            return;

        Hand.ShowHandPressOnCanvasBlock(blockID);
        ExecutionEvents.onExecutionStartedOrEnded += OnExecutionStartedOrEnded;
        Canvas.SetBlockExecutionSingleTapAllowed(true);
    }

    protected override bool CheckStepCompleted() => CompleteIf(hasExecuted);

    private void OnExecutionStartedOrEnded(ExecutionType type, string instructionId, bool started, EngineObject? block, object? strip) => hasExecuted |= instructionId == blockID;
}
