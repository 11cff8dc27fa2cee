/*
 * Ties an instruction to its left neighbour: it refuses the knobs of end blocks, which nothing may
 * follow, and keeps PreviousInstruction in step, null once the connection is gone.
 */
using Modules.SnapSystem;
using Programming.Blocks;

namespace Programming;

/// <summary>The left end of an instruction.</summary>
internal sealed class FlowInBehaviour(InstructionBlock instruction) : FlowSocketBehaviour
{
    public override IInstructionBlock SocketValue => instruction;

    public override bool OtherCompatibilityCriteria(KnobBehaviour<IInstructionBlock, IInstructionBlock> knob) =>
        base.OtherCompatibilityCriteria(knob) && knob is not EndBlockFlowOutBehaviour;

    public override void OnConnectedTo(IInstructionBlock? oldOther, IInstructionBlock? newOther) => instruction.PreviousInstruction = newOther;
}
