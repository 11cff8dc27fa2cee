/*
 * Runs the blocks of a strip one after another. A step marks the current block as executing and
 * hands it to its interpreter along with a callback. That callback moves currentInstruction to the
 * next block and calls StepDone, which schedules the thread again or completes it. Until the
 * interpreter calls back, nothing schedules another step.
 */
using Kivo.Logger;
using Modules.SnapSystem;

namespace Programming;

/// <summary>Walks along a strip and hands each block to its interpreter. While a block waits, the thread is in no queue.</summary>
public class StripExecutionThread : ExecutionThread
{
    private static readonly ILog Logger = LogManager.GetLogger<StripExecutionThread>();

    private readonly Action instructionCompleted;
    private IInstructionBlock? currentInstruction;

    /// <param name="firstInstruction">None for an empty strip, which ends at its first step.</param>
    public StripExecutionThread(
        IInstructionBlock? firstInstruction,
        IValueAndEventScope scope,
        CompletionAction? completionAction = null,
        ExecutionThread? parentThread = null,
        bool isWeak = false)
        : base(firstInstruction ?? (IExecutionStripID)new DummyExecutionStripID(), scope, isWeak, completionAction, parentThread)
    {
        currentInstruction = firstInstruction;
        // Made once here, so that the same delegate serves every block of the strip.
        instructionCompleted = OnInstructionCompleted;
    }

    public override bool IsAtBlockInBlockSet(IReadOnlySet<ISnapBlock> blocks) =>
        currentInstruction is not null && blocks.Contains(currentInstruction);

    public override string ToString() => $"{base.ToString()}^{currentInstruction?.Name() ?? "null"} s={Scope} i={Interrupted}";

    protected override void DoTakeStep()
    {
        // Only an empty strip gets here, as the thread is done once the last block has been left.
        if (currentInstruction is not { } instruction)
        {
            StepDone(isDone: true, delayNextStep: false);
            return;
        }

        // The strip ends as done, not as interrupted: its completion action receives false, and
        // the blocks behind this one don't run.
        if (instruction.InstructionDefinition.Interpreter is not { } interpreter)
        {
            Logger.Error("There is no Interpreter for Instruction " + instruction.Definition.TypeName);
            StepDone(isDone: true, delayNextStep: false);
            return;
        }

        instruction.ShowAsExecuting(RootStripID, instruction);
        interpreter.Execute(instruction, this, instructionCompleted);
    }

    /// <summary>
    /// An interrupted strip still stands at a block, whose look must be cleared. After the last
    /// block there is none left to clear.
    /// </summary>
    protected override void OnComplete() => currentInstruction?.ShowAsExecuting(null, null);

    private void OnInstructionCompleted()
    {
        // An interpreter may still call back after an interruption. The strip must not move on
        // then, and OnComplete sees to the look.
        if (Interrupted)
            return;

        // Must come before the move, which gives up the reference to this block.
        currentInstruction?.ShowAsExecuting(null, null);
        currentInstruction = currentInstruction?.NextInstruction;
        StepDone(isDone: currentInstruction is null, delayNextStep: false);
    }
}
