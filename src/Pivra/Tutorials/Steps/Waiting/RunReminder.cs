using Pivra;
using Programming;
using Tutorial;

namespace Halix;

/// <summary>
/// A step that waits for a run could wait for ever: nothing runs, since the program was too short or a lost hub has ended
/// it, or what runs has no end. After a quiet while this has the hand ask for a tap on a start block, or on stop.
/// </summary>
internal sealed class RunReminder
{
    private const float Patience = 1.5f;

    /// <summary>In seconds. A child may have typed a number that keeps a program busy for an hour.</summary>
    private const float LongRun = 60;

    private readonly TutorialHand hand;
    private readonly bool mustEnd;

    /// <summary>What starts the strip that is waited for; none for any. Blocks stand still while a step waits.</summary>
    private readonly IInstructionBlock? start;

    private readonly IExecutionStripID? trigger;
    private float quietTime;
    private float runTime;
    private bool wasAwake;

    /// <param name="blockId">The block that is to run; none where any strip will do, and all have to end.</param>
    public RunReminder(TutorialHand hand, string? blockId)
    {
        (this.hand, mustEnd) = (hand, blockId is null);
        start = TutorialUtility.FindBlock(blockId) is { } block ? StripOf(block).OfType<IInstructionBlock>().FirstOrDefault(IsStart) : null;
        trigger = start is null ? null : TriggerExecutionThread.TriggerStripIDForBlock(start);
    }

    /// <summary>Whether something runs that has to end. Listening triggers and coasting motors don't count.</summary>
    public static bool IsExecuting => ZIBHub.ProjectHandle is { } project
        && ((project.CurrentUnrest & Unrest.UINotAtRest) != Unrest.None || ((project.CurrentUnrest & Unrest.StripRunning) != Unrest.None && !project.IsOnlyListening));

    private static ExecutionScope Scope => ExecutionEngine.Instance.RootScope;

    private static IEnumerable<IInstructionBlock> Starts => TutorialUtility.BlocksOnCanvas.OfType<IInstructionBlock>().Where(IsStart);

    /// <summary>The controls that a program has brought stay until it is stopped, so they have no end either.</summary>
    private static bool IsEndless => IsExecuting && Starts.Where(Scope.StripIsRunning).All(head => StripOf(head).Any(block => block.Definition.Shape == BlockShape.LoopForever));

    private bool IsAwake => start is null
        ? ZIBHub.ProjectHandle is { } project && (project.CurrentUnrest & (Unrest.StripRunning | Unrest.TriggersActive)) != Unrest.None
        : Scope.StripIsRunning(start) || Scope.StripIsRunning(trigger!);

    /// <summary>To be called in every frame.</summary>
    public void Update()
    {
        if (IsAwake != wasAwake)
        {
            (wasAwake, quietTime) = (!wasAwake, 0);
            hand.HideTutorialHand();
        }

        runTime = IsExecuting ? runTime + App.World.Clock.Delta : 0;
        if (quietTime >= Patience || (quietTime += App.World.Clock.Delta) < Patience)
            return;

        if (!wasAwake)
            AskForStart();
        else if (mustEnd && (runTime >= LongRun || IsEndless))
            hand.ShowHandPressOnStop();
        else
            quietTime = 0;
    }

    private static bool IsStart(IBlock block) => block.Definition.Shape == BlockShape.Start;

    private static IEnumerable<IBlock> StripOf(IBlock block) => ZIBHub.Instance.GetSnapBlockWorld().GetAllConnectedSnapBlocksForBlock(block).OfType<IBlock>();

    private void AskForStart()
    {
        if ((start ?? Starts.LastOrDefault()) is not { } head)
            return;

        ZIBHub.CanvasInteractionController.SetBlockExecutionSingleTapAllowed(true);
        hand.ShowHandPressOnCanvasBlock(head.Name());
    }
}
