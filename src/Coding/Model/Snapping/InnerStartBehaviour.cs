using Programming.Blocks;

namespace Programming;

/// <summary>The left end of a lane. It offers no block: the first one of a lane has none before it.</summary>
internal sealed class InnerStartBehaviour(InstructionBlock instruction, int innerNr) : FlowKnobBehaviour(instruction)
{
    public override void OnConnectedTo(IInstructionBlock? oldOther, IInstructionBlock? newOther)
    {
        instruction.Inners![innerNr] = newOther;
        SignalSnap(oldOther, newOther, innerNr);
    }
}
