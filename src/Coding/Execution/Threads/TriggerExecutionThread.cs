/*
 * Polls a trigger block and starts the thread that its interpreter hands back when it is ready.
 * Each step checks the trigger, brings the block's look in line with MayFire, and asks for another
 * step in the next time slice. No step is ever the last, so only an interruption completes this
 * thread. The started thread has no parent link to this one; triggeredThread remembers it.
 */
using Kivo.Logger;
using Modules.SnapSystem;

namespace Programming;

/// <summary>Asks a trigger block in every time slice whether it fires, and starts the strip behind it when it does.</summary>
public sealed class TriggerExecutionThread : ExecutionThread
{
    private static readonly ILog Logger = LogManager.GetLogger<TriggerExecutionThread>();

    private readonly IInstructionBlock triggerBlock;
    private readonly ITriggerInterpreter triggerInterpreter;
    private ExecutionThread? triggeredThread;
    private bool triggeredThreadIsSelfInterrupting;
    private bool hasTriggerableLook;

    /// <exception cref="ArgumentException">The block is no trigger.</exception>
    public TriggerExecutionThread(IInstructionBlock triggerBlock, IValueAndEventScope scope)
        : base(TriggerStripIDForBlock(triggerBlock), scope, isWeak: true, completionAction: null, parentThread: null)
    {
        this.triggerBlock = triggerBlock;
        triggerInterpreter = triggerBlock.InstructionDefinition.Interpreter as ITriggerInterpreter
            ?? throw new ArgumentException($"Interpreter is not a trigger interpreter (typename={triggerBlock.Definition.TypeName})");
    }

    /// <summary>
    /// While the started strip runs, the trigger stays silent, unless that strip is
    /// self-interrupting: then firing again replaces it.
    /// </summary>
    private bool MayFire => triggeredThread is null || triggeredThreadIsSelfInterrupting;

    /// <summary>
    /// A strip thread has its first block as its ID, so the tag keeps this one distinct. Records
    /// compare by value, so calling this twice for one block gives equal IDs.
    /// </summary>
    public static IExecutionStripID TriggerStripIDForBlock(IBlock block) => new BlockRelatedExecutionStripID(block, "trigger-thread");

    public override bool IsAtBlockInBlockSet(IReadOnlySet<ISnapBlock> blocks) => blocks.Contains(triggerBlock);

    protected override void DoTakeStep()
    {
        CheckTrigger();
        // Compared after the check, so the block is told only when its look has to change.
        if (MayFire != hasTriggerableLook)
            ShowAsTriggerable(MayFire);
        StepDone(isDone: false, delayNextStep: true);
    }

    protected override void OnComplete()
    {
        if (hasTriggerableLook)
            ShowAsTriggerable(false);
    }

    private void CheckTrigger()
    {
        // Forgets a strip that has ended. Without this, MayFire below would stay false and the
        // trigger would fire only once.
        if (triggeredThread is not null && !Scope.ThreadScope.StripIsRunning(triggeredThread.StripID))
            triggeredThread = null;
        if (!MayFire || triggerInterpreter.CheckReadiness(triggerBlock, Scope) is not { } start)
            return;

        // A thread is left here only if it is self-interrupting. It has to go first, with all it
        // started, because a scope runs at most one thread for each ID.
        triggeredThread?.InterruptRecursively();
        triggeredThread = null;
        if (Scope.Execution is not { } execution)
        {
            Logger.Error("Trigger: Starting failed");
            return;
        }

        triggeredThread = start.Thread;
        triggeredThreadIsSelfInterrupting = start.IsSelfInterrupting;
        execution.StartExecutionThread(start.Thread);
    }

    /// <summary>A block that refuses to pulse is asked again in the next step.</summary>
    private void ShowAsTriggerable(bool triggerable)
    {
        // When the look is turned off, this becomes false whatever the block answers.
        hasTriggerableLook = triggerBlock.ShowAsPulsing(triggerable) && triggerable;
        var name = triggerBlock.View is null ? triggerBlock.Definition.TypeName : triggerBlock.Name();
        ExecutionEngine.Instance?.TriggerListeningHook?.Invoke(name, triggerable, triggerBlock.RootEngineObject);
    }
}
