using Programming.Blocks;

namespace Programming;

/// <summary>The right end of a block that nothing follows. It can close a lane.</summary>
internal sealed class EndBlockFlowOutBehaviour(InstructionBlock instruction) : FlowOutBehaviour(instruction);
