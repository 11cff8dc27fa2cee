namespace Programming;

/// <summary>Runs the instruction blocks of one type; all of them share one object.</summary>
public interface IInstructionInterpreter
{
    /// <param name="completionAction">
    /// To be called exactly once when the block is finished: before returning, or later for a block that waits.
    /// </param>
    void Execute(IInstructionBlock instruction, ExecutionThread thread, Action completionAction);
}
