/*
 * Keeps NextInstruction in step with the block on the right, null when it leaves, and then reports
 * the change.
 */
using Programming.Blocks;

namespace Programming;

/// <summary>The right end of an instruction.</summary>
internal class FlowOutBehaviour(InstructionBlock instruction) : FlowKnobBehaviour(instruction)
{
    /// <summary>
    /// Sent where InnerStartBehaviour sends the index of its lane.
    /// </summary>
    private const int NoLane = -1;

    public override IInstructionBlock KnobValue => instruction;

    public override void OnConnectedTo(IInstructionBlock? oldOther, IInstructionBlock? newOther)
    {
        instruction.NextInstruction = newOther;
        SignalSnap(oldOther, newOther, NoLane);
    }
}
