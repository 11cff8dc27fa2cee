using Modules.SnapSystem;
using Modules.SnapSystem.Formula;
using Programming.Blocks;
using static Modules.SnapSystem.SnapPointDimensionComponent;

namespace Programming;

public static partial class BlockModelFactory
{
    /// <summary>Of a switch, to both sides of its lanes.</summary>
    private const float SwitchFrameWidth = 84;

    /// <summary>
    /// The points depend on one another from right to left: "flow_in" sums up the block and all that follows it.
    /// </summary>
    private static void AddInstructionSnapPoints(InstructionBlock block)
    {
        var shape = block.Definition.Shape;
        if (shape == BlockShape.Comment)
            return;

        var flowOut = AddSnapPoint(
            block,
            FlowOutSnapPointName,
            RightOuterSeq,
            shape.HasFlowOutSnapPoint() ? new FlowOutBehaviour(block) : new EndBlockFlowOutBehaviour(block),
            DimensionConsts.VerticalAdaptToPeerFormula);
        var sockets = block.Parameters.Select(parameter => AddParameterSnapPoint(block, parameter)).ToList();
        var lanes = Enumerable.Range(0, block.InstructionDefinition.NumberOfInnerSequences).Select(index => AddLane(block, index)).ToList();
        if (!shape.HasFlowInSnapPoint())
            return;

        var (above, below, width) = lanes.Count == 0 ? SizeOfStep(shape, sockets) : SizeOfEnclosure(shape, sockets, lanes);
        block.AnchorSnapPoint = AddSnapPoint(block, FlowInSnapPointName, LeftOuterSeq, new FlowInBehaviour(block), new(
            new Max(above, new OtherSnapPoint(flowOut, Side1)),
            new Max(below, new OtherSnapPoint(flowOut, Side2)),
            width + new OtherSnapPoint(flowOut, Depth)));
    }

    /// <summary>An empty lane is closed on itself.</summary>
    private static SnapPoint AddLane(InstructionBlock block, int index)
    {
        var start = AddSnapPoint(
            block, GetInnerStartSnapPointName(index), LeftInnerSeq, new InnerStartBehaviour(block, index), DimensionConsts.InnerDefaultFormula);
        var end = AddSnapPoint(
            block, GetInnerEndSnapPointName(index), RightInnerSeq, new InnerEndBehaviour(allowsEndBlock: true), DimensionConsts.VerticalUnitDimensions);
        SnapSystemFacade.ConnectInnerPair(start, end);
        return start;
    }

    private static SnapPointDimensionFormula SizeOfStep(BlockShape shape, List<SnapPoint> sockets)
    {
        var width = OwnWidth(sockets);
        if (shape == BlockShape.End)
            width += sockets.Count > 0 ? DimensionConsts.TriggerWithParameterPadding : DimensionConsts.TriggerPadding;
        if (shape == BlockShape.Context)
            width += DimensionConsts.ContextblockExtraLeftWidth;
        return new(DimensionConsts.VerticalUnitFormula, DepthBelowFlow(sockets), width);
    }

    private static SnapPointDimensionFormula SizeOfEnclosure(BlockShape shape, List<SnapPoint> sockets, List<SnapPoint> lanes)
    {
        var width = OwnWidth(sockets) + LengthOf(lanes);
        var above = new Max(DimensionConsts.VerticalUnitFormula, new OtherSnapPoint(lanes[0], Side1));
        SnapPointFormula belowFirstLane = new OtherSnapPoint(lanes[0], Side2);
        if (shape == BlockShape.Switch)
        {
            var secondLane = new OtherSnapPoint(lanes[1], Side1) + new OtherSnapPoint(lanes[1], Side2);
            return new(
                above,
                new Max(DepthBelowFlow(sockets), belowFirstLane + DimensionConsts.InnerAir + secondLane),
                width + SwitchFrameWidth);
        }

        width += DimensionConsts.EnclosingInstructionRightWidth;
        if (shape == BlockShape.LoopForever)
            width += DimensionConsts.LoopForeverPadding;
        if (shape == BlockShape.Context)
        {
            width += DimensionConsts.ContextblockExtraLeftWidth;
            belowFirstLane += DimensionConsts.EnclosingTopHeight;
        }

        return new(above + DimensionConsts.EnclosingTopHeight, new Max(DepthBelowFlow(sockets), belowFirstLane), width);
    }

    private static SnapPointFormula OwnWidth(List<SnapPoint> sockets) =>
        sockets.Count == 0 ? DimensionConsts.HorizontalUnitSize.Total : WidthOf(sockets);

    private static SnapPointFormula DepthBelowFlow(List<SnapPoint> sockets) =>
        sockets.Count == 0 ? DimensionConsts.VerticalUnitFormula : DimensionConsts.VerticalUnitFormula + DepthOf(sockets);

    private static SnapPointFormula LengthOf(List<SnapPoint> lanes) => lanes
        .Select(SnapPointFormula (lane) => new OtherSnapPoint(lane, Depth))
        .Aggregate((longest, next) => new MaxWithGapMinimum(longest, next, DimensionConsts.MinimumLaneStretch));
}
