using Programming.Blocks;

namespace Programming;

/// <summary>Runs the canvas of an instruction that was built from other blocks, and waits for all of it.</summary>
internal sealed class CompositeInstruction : IInstructionInterpreter
{
    public void Execute(IInstructionBlock instruction, ExecutionThread thread, Action completionAction) =>
        ((CompositeInstructionBlock)instruction)
            .CreatedLinkedScope(thread, completionAction, instruction.View, allowWhileInUse: false)?
            .Start(thread);
}
