/*
 * Gives the knobs of the instruction flow their visual offset and a common way to report snaps.
 * SignalSnap names the arriving block, or the leaving one when none arrives, so an exchange
 * reports only the arrival.
 */
using System.Numerics;
using Modules.SnapSystem;

namespace Programming;

/// <inheritdoc cref="FlowSocketBehaviour"/>
internal abstract class FlowKnobBehaviour(IInstructionBlock instruction) : KnobBehaviour<IInstructionBlock, IInstructionBlock>
{
    public override Vector2 VisualOffset => DimensionConsts.VisualFlowSnapPointOffset;

    /// <inheritdoc cref="ZIBInterface.SignalSnappedToTheRightOfAnInstructionBlock"/>
    protected void SignalSnap(IInstructionBlock? oldRight, IInstructionBlock? newRight, int innerIndex) =>
        ZIBInterface.Instance?.SignalSnappedToTheRightOfAnInstructionBlock(
            instruction.Name(), (newRight ?? oldRight)?.Name(), newRight is not null, innerIndex);
}
