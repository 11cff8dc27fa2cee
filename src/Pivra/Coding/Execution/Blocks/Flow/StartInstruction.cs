/*
 * Does no work of its own: it completes within the call, so the strip moves on.
 */
namespace Programming.AtomicBlocks;

/// <summary>Only heads a strip.</summary>
public class StartInstruction : IInstructionInterpreter
{
    public void Execute(IInstructionBlock instruction, ExecutionThread thread, Action completionAction) => completionAction();
}
