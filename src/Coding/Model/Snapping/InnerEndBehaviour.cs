using Modules.SnapSystem;

namespace Programming;

/// <summary>The right end of a lane. It offers no block: the last one of a lane has none after it.</summary>
internal sealed class InnerEndBehaviour(bool allowsEndBlock) : FlowSocketBehaviour
{
    public override bool OtherCompatibilityCriteria(KnobBehaviour<IInstructionBlock, IInstructionBlock> knob) =>
        base.OtherCompatibilityCriteria(knob) && (allowsEndBlock || knob is not EndBlockFlowOutBehaviour);
}
