using Programming;
using Tutorial;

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
        blockID = StripId == TutorialBlock.NoStrip ? RequireGivenBlock() : RequireBlock();
        if (blockID is null)
            return;

        Hand.ShowHandPressOnCanvasBlock(blockID);
        ExecutionEvents.onExecutionStartedOrEnded += OnExecutionStartedOrEnded;
        Canvas.SetBlockExecutionSingleTapAllowed(true);
    }

    protected override bool CheckStepCompleted() => CompleteIf(hasExecuted);

    /// <summary>One that the starting program has brought.</summary>
    private string? RequireGivenBlock()
    {
        var given = TutorialUtility.BlocksOnCanvas.FirstOrDefault(block => block.Definition.TypeName == BlockType && !Tracked.CanvasBlocks.Contains(block.Name()));
        if (given is null)
            Skip($"the starting program has no '{BlockType}'.");
        return given?.Name();
    }

    private void OnExecutionStartedOrEnded(ExecutionType type, string instructionId, bool started, EngineObject? block, object? strip) => hasExecuted |= instructionId == blockID;
}
