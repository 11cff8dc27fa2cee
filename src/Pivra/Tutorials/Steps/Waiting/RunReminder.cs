using Pivra;
using Programming;
using Tutorial;

namespace Halix;

/// <summary>
/// A step that waits for a run would wait for ever when nothing runs: the program was too short, or a lost hub has ended
/// it. After a quiet while this has the hand ask for another tap on a start block.
/// </summary>
/// <param name="blockId">Its strip is the one to start; none for the newest.</param>
internal sealed class RunReminder(TutorialHand hand, string? blockId)
{
    private const float Patience = 1.5f;
    private const Unrest Awake = Unrest.StripRunning | Unrest.TriggersActive;

    private float quietTime;

    /// <summary>To be called in every frame.</summary>
    public void Update()
    {
        if ((ZIBHub.ProjectHandle?.CurrentUnrest & Awake) != Unrest.None)
        {
            quietTime = 0;
            hand.HideTutorialHand();
            return;
        }

        if (quietTime >= Patience || (quietTime += App.World.Clock.Delta) < Patience || FindStart() is not { } start)
            return;

        ZIBHub.CanvasInteractionController.SetBlockExecutionSingleTapAllowed(true);
        hand.ShowHandPressOnCanvasBlock(start.Name());
    }

    private static IBlock? StartAmong(IEnumerable<IBlock> blocks) => blocks.LastOrDefault(block => block.Definition.Shape == BlockShape.Start);

    private IBlock? FindStart() =>
        (TutorialUtility.FindBlock(blockId) is { } block ? StartAmong(ZIBHub.Instance.GetSnapBlockWorld().GetAllConnectedSnapBlocksForBlock(block).OfType<IBlock>()) : null)
        ?? StartAmong(TutorialUtility.BlocksOnCanvas);
}
