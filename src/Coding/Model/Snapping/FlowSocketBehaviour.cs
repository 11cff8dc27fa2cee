using System.Numerics;
using Modules.SnapSystem;

namespace Programming;

/// <summary>Where instructions join from the left. Both sides of a flow connection offer their block.</summary>
internal abstract class FlowSocketBehaviour : SocketBehaviour<IInstructionBlock, IInstructionBlock>
{
    public override Vector2 VisualOffset => DimensionConsts.VisualFlowSnapPointOffset;
}
