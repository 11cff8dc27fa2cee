/*
 * Starts each lane as an inner strip and completes when the last has ended, interrupted or not.
 */
namespace Programming.AtomicBlocks;

/// <summary>Runs both lanes side by side, and waits for both.</summary>
internal sealed class ForkJoinInstruction : IInstructionInterpreter
{
    public void Execute(IInstructionBlock instruction, ExecutionThread thread, Action completionAction)
    {
        // Counted in full before any lane starts, so one that ends at once can't complete the
        // block early.
        var running = instruction.Inners!.Length;
        foreach (var lane in instruction.Inners)
            thread.StartInnerStrip(lane, Join);

        void Join(bool isInterrupted)
        {
            running--;
            if (running == 0)
                completionAction();
        }
    }
}
