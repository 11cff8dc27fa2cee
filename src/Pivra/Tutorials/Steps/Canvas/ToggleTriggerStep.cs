using Programming;

namespace Halix;

/// <summary>Has a trigger tapped, and ends as any of its type listens, stops listening or runs.</summary>
public sealed class ToggleTriggerStep : TutorialSingleBlockStep
{
    private bool completed;

    public override void TearDown()
    {
        ExecutionEvents.onTriggerStartedOrEndedListening -= OnTriggerStartedOrEndedListening;
        ExecutionEvents.onExecutionStartedOrEnded -= OnExecutionStartedOrEnded;
    }

    protected override void Setup()
    {
        base.Setup();
        if (RequireBlock() is not { } id)
            return;

        Hand.ShowHandPressOnCanvasBlock(id);
        ExecutionEvents.onTriggerStartedOrEndedListening += OnTriggerStartedOrEndedListening;
        ExecutionEvents.onExecutionStartedOrEnded += OnExecutionStartedOrEnded;
        Canvas.SetBlockExecutionSingleTapAllowed(true);
    }

    protected override bool CheckStepCompleted() => CompleteIf(completed);

    private void OnTriggerStartedOrEndedListening(string blockName, bool isListening, EngineObject? block) => Note(blockName);

    private void OnExecutionStartedOrEnded(ExecutionType type, string instructionId, bool started, EngineObject? block, object? strip) => Note(instructionId);

    private void Note(string blockName) => completed |= BlockMatch.Of(BlockType, Tracked.HasType(BlockType)).Fits(blockName);
}
