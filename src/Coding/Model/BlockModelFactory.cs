/*
 * Builds a block from its definition and then gives it snap points whose sizes are formulas over
 * other snap points. CreateBlock chooses the maker by the kind of definition and, for data blocks,
 * by shape. Sockets, lanes and "flow_out" are added first, because the formula of the anchor
 * ("flow_in" or "output") refers to them; that is how the anchor comes to measure the block with
 * what hangs in it or follows it. Blocks later find their points by the names given here. Comment
 * blocks get no snap points.
 */
using Modules.SnapSystem;
using Modules.SnapSystem.Formula;
using Pivra;
using Programming.Blocks;
using Programming.Persistence;
using Programming.ProgramValidation;
using static Modules.SnapSystem.SnapPointDimensionComponent;

namespace Programming;

/// <summary>Makes blocks from their definitions, with all their snap points.</summary>
public static class BlockModelFactory
{
    public const string FlowInSnapPointName = "flow_in";
    public const string FlowOutSnapPointName = "flow_out";
    /// <summary>
    /// A prefix that ends in an underscore is completed by an index from zero, so the second socket
    /// is "parameter_1".
    /// </summary>
    public const string ParameterSnapPointName = "parameter_";
    public const string OutputSnapPointName = "output";
    public const string InnerStartSnapPointName = "inner_start_";
    public const string InnerEndSnapPointName = "inner_end_";

    public static readonly SnapPointAttributes LeftOuterSeq = new(PhysicalDirection.Left, SnapSurface.Outer, sticky: false);
    public static readonly SnapPointAttributes RightOuterSeq = new(PhysicalDirection.Right, SnapSurface.Outer, sticky: true);
    /// <summary>
    /// Block takes the points that face down for its sockets and passes highlighting on through
    /// them, so this direction is for parameters alone.
    /// </summary>
    public static readonly SnapPointAttributes BottomOuterData = new(PhysicalDirection.Down, SnapSurface.Outer, sticky: true);
    public static readonly SnapPointAttributes TopOuterData = new(PhysicalDirection.Up, SnapSurface.Outer, sticky: false);

    /// <summary>The points of a lane face into it: the one at its left end looks right.</summary>
    public static readonly SnapPointAttributes LeftInnerSeq = new(PhysicalDirection.Right, SnapSurface.Inner, sticky: true);

    /// <inheritdoc cref="LeftInnerSeq"/>
    public static readonly SnapPointAttributes RightInnerSeq = new(PhysicalDirection.Left, SnapSurface.Inner, sticky: true);

    private static readonly ClassWide<IBlockDefinitionManager> Definitions = new(() => BlockDefinitionManager.Instance);

    /// <summary>Of a switch, to both sides of its lanes.</summary>
    private const float SwitchFrameWidth = 84;

    /// <summary>Where type names are looked up.</summary>
    public static IBlockDefinitionManager DefinitionManager
    {
        get => Definitions.Value;
        set => Definitions.Value = value;
    }

    public static string GetParameterSnapPointName(int index) => ParameterSnapPointName + index;

    public static string GetInnerStartSnapPointName(int index) => InnerStartSnapPointName + index;

    public static string GetInnerEndSnapPointName(int index) => InnerEndSnapPointName + index;

    /// <summary>
    /// If the manager returns null for the name, the overload throws the InvalidOperationException.
    /// </summary>
    public static IBlock CreateBlock(string typeName) => CreateBlock(DefinitionManager.GetBlockDefinition(typeName));

    /// <exception cref="InvalidOperationException">There is no definition, or it is of a kind that has no blocks.</exception>
    public static IBlock CreateBlock(IBlockDefinition? definition) => definition switch
    {
        IInstructionBlockDefinition instruction => CreateInstruction(instruction),
        IDataBlockDefinition { Shape: BlockShape.RegularData } reporter => CreateRegularDataBlock(reporter),
        IDataBlockDefinition { Shape: BlockShape.BinaryInput } @operator => CreateOperator(@operator),
        IDataBlockDefinition => throw new ArgumentException("shape: " + definition.Shape),
        ICommentBlockDefinition comment => CreateCommentBlock(comment),
        null => throw new InvalidOperationException("There is no such block type: ask the block definition manager first."),
        _ => throw new InvalidOperationException("Does not support definitions of type " + definition.GetType().Name),
    };

    public static InstructionBlock CreateInstruction(IInstructionBlockDefinition definition)
    {
        // A composite needs its own class to run its canvas, but its snap points are made like
        // those of any other instruction.
        var block = definition is ICompositeBlockDefinition ? new CompositeInstructionBlock(definition) : new InstructionBlock(definition);
        AddInstructionSnapPoints(block);
        return block;
    }

    public static DataBlock CreateRegularDataBlock(IDataBlockDefinition definition)
    {
        var block = new DataBlock(definition);
        AddReporterSnapPoints(block);
        return block;
    }

    /// <summary>
    /// The definition must have at least two parameters, since the first two are taken by index.
    /// </summary>
    public static DataBlock CreateOperator(IDataBlockDefinition definition)
    {
        var block = new DataBlock(definition);
        AddOperatorSnapPoints(block);
        return block;
    }

    /// <summary>
    /// Each comment starts with a fresh identifier, the key under which CommentsCache holds its
    /// text. Its AnchorSnapPoint stays null.
    /// </summary>
    public static CommentBlock CreateCommentBlock(ICommentBlockDefinition definition) => new(definition, Guid.NewGuid().ToString());

    /// <exception cref="ProgramValidationException">The record's shape doesn't go with its kind or its lanes.</exception>
    public static ICompositeBlockDefinition CreateCompositeBlockDefinition(PCompositeBlockDefinition record) => record.blockType switch
    {
        BlockType.Instruction => new CompositeInstructionDefinition(record),
        BlockType.Trigger => new CompositeTriggerDefinition(record),
        BlockType.Reporter => new CompositeReporterDefinition(record),
        _ => throw new ArgumentException(record.blockType.ToString()),
    };

    /// <summary>
    /// Returns the point so that later formulas can refer to it. Block keeps its list of sockets
    /// from the first time it is needed, so points must be added before the block is shown as
    /// executing.
    /// </summary>
    private static SnapPoint AddSnapPoint(
        Blocks.Block block, string name, SnapPointAttributes attributes, CommonSnapPointBehaviour behaviour, SnapPointDimensionFormula dimensions)
    {
        var point = new SnapPoint(name, attributes, block, behaviour, dimensions);
        block.SnapPoints.Add(point);
        return point;
    }

    /// <summary>
    /// The name is made from the parameter's position, which is also its index in Parameters;
    /// GetSnapPointForParameter relies on the two being the same.
    /// </summary>
    private static SnapPoint AddParameterSnapPoint(Blocks.Block block, IParameter parameter) => AddSnapPoint(
        block,
        GetParameterSnapPointName(parameter.Position),
        BottomOuterData,
        new DataInSnapPointBehaviour(parameter, block),
        DimensionConsts.HorizontalAdaptToPeerParameterFormula);

    /// <summary>
    /// The points depend on one another from right to left: "flow_in" sums up the block and all that follows it.
    /// </summary>
    private static void AddInstructionSnapPoints(InstructionBlock block)
    {
        var shape = block.Definition.Shape;
        if (shape == BlockShape.Comment)
            return;

        // Even a shape without a way out gets this point, with another behaviour, because the
        // formula of "flow_in" refers to it in each case.
        var flowOut = AddSnapPoint(
            block,
            FlowOutSnapPointName,
            RightOuterSeq,
            shape.HasFlowOutSnapPoint() ? new FlowOutBehaviour(block) : new EndBlockFlowOutBehaviour(block),
            DimensionConsts.VerticalAdaptToPeerFormula);
        // ToList makes the points now, once. A bare Select would add them only when it is read,
        // and again at each reading.
        var sockets = block.Parameters.Select(parameter => AddParameterSnapPoint(block, parameter)).ToList();
        var lanes = Enumerable.Range(0, block.InstructionDefinition.NumberOfInnerSequences).Select(index => AddLane(block, index)).ToList();
        // Such a shape keeps its sockets and lanes but has no anchor, and so no formula for its
        // whole size.
        if (!shape.HasFlowInSnapPoint())
            return;

        var (above, below, width) = lanes.Count == 0 ? SizeOfStep(shape, sockets) : SizeOfEnclosure(shape, sockets, lanes);
        // What follows lies beside the block, so lengths add up while heights take the larger: a
        // block 100 wide before a chain 250 long has a depth of 350, and if they reach 40 and 60
        // upwards, the result is 60.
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
        // The start alone is returned, since the enclosing block measures the lane by it.
        return start;
    }

    /// <summary>
    /// For a block without lanes: one unit above the flow line, one unit plus the deepest socket
    /// below it.
    /// </summary>
    private static SnapPointDimensionFormula SizeOfStep(BlockShape shape, List<SnapPoint> sockets)
    {
        var width = OwnWidth(sockets);
        // An end block is widened by one of two paddings, depending on whether it has sockets.
        if (shape == BlockShape.End)
            width += sockets.Count > 0 ? DimensionConsts.TriggerWithParameterPadding : DimensionConsts.TriggerPadding;
        if (shape == BlockShape.Context)
            width += DimensionConsts.ContextblockExtraLeftWidth;
        return new(DimensionConsts.VerticalUnitFormula, DepthBelowFlow(sockets), width);
    }

    /// <summary>
    /// For a block around lanes. It needs at least one lane, and a switch needs two, as they are
    /// taken by index.
    /// </summary>
    private static SnapPointDimensionFormula SizeOfEnclosure(BlockShape shape, List<SnapPoint> sockets, List<SnapPoint> lanes)
    {
        // Sockets and lanes lie one after the other, so their lengths are added.
        var width = OwnWidth(sockets) + LengthOf(lanes);
        var above = new Max(DimensionConsts.VerticalUnitFormula, new OtherSnapPoint(lanes[0], Side1));
        SnapPointFormula belowFirstLane = new OtherSnapPoint(lanes[0], Side2);
        if (shape == BlockShape.Switch)
        {
            // The body reaches down to the second lane, so its condition hangs beside what hangs from that.
            var toSecondLane = belowFirstLane + DimensionConsts.InnerAir + new OtherSnapPoint(lanes[1], Side1);
            // If the first lane reaches 40 down, the air is 10 and the second lane reaches 50 up,
            // the second lane's line is 100 down. With sockets reaching 60 and that lane 80 below
            // its line, the result is 180. A switch returns here, so the widths and heights added
            // below don't apply to it.
            return new(above, toSecondLane + new Max(DepthBelowFlow(sockets), new OtherSnapPoint(lanes[1], Side2)), width + SwitchFrameWidth);
        }

        width += DimensionConsts.EnclosingInstructionRightWidth;
        if (shape == BlockShape.LoopForever)
            width += DimensionConsts.LoopForeverPadding;
        if (shape == BlockShape.Context)
        {
            width += DimensionConsts.ContextblockExtraLeftWidth;
            // A context block has the extra height below its lane too; the others have it only
            // above.
            belowFirstLane += DimensionConsts.EnclosingTopHeight;
        }

        // Sockets and lane both start from the flow line, so the deeper one decides: 90 and 70
        // give 90, not 160.
        return new(above + DimensionConsts.EnclosingTopHeight, new Max(DepthBelowFlow(sockets), belowFirstLane), width);
    }

    /// <summary>
    /// The unit width stands in when there are no sockets, because WidthOf can't aggregate an empty
    /// list.
    /// </summary>
    private static SnapPointFormula OwnWidth(List<SnapPoint> sockets) =>
        sockets.Count == 0 ? DimensionConsts.HorizontalUnitSize.Total : WidthOf(sockets);

    private static SnapPointFormula DepthBelowFlow(List<SnapPoint> sockets) =>
        sockets.Count == 0 ? DimensionConsts.VerticalUnitFormula : DimensionConsts.VerticalUnitFormula + DepthOf(sockets);

    /// <summary>
    /// Lanes lie above one another, so they are combined by maximum and not added. A single lane
    /// gives its own depth, without the minimum stretch coming in; an empty list would throw.
    /// </summary>
    private static SnapPointFormula LengthOf(List<SnapPoint> lanes) => lanes
        .Select(SnapPointFormula (lane) => new OtherSnapPoint(lane, Depth))
        .Aggregate((longest, next) => new MaxWithGapMinimum(longest, next, DimensionConsts.MinimumLaneStretch));

    private static void AddReporterSnapPoints(DataBlock block)
    {
        var sockets = block.Parameters.Select(parameter => AddParameterSnapPoint(block, parameter)).ToList();
        // The output sits in the middle, so each side gets half: sockets of 80 and 120 make 200,
        // hence 100 to either side.
        var halfWidth = sockets.Count == 0 ? DimensionConsts.HorizontalUnitFormula : new WeightedAverage(WidthOf(sockets), 0, 0.5f);
        AddOutput(block, new(halfWidth, halfWidth, DimensionConsts.DataBlockHeightFormula + DepthOf(sockets)));
    }

    /// <summary>An operator's first two inputs hang from its arms, on either side of its middle.</summary>
    private static void AddOperatorSnapPoints(DataBlock block)
    {
        var left = AddParameterSnapPoint(block, block.Parameters[0]);
        var right = AddParameterSnapPoint(block, block.Parameters[1]);
        SnapPointFormula halfMiddle = DimensionConsts.BinaryOperatorMiddleWidth / 2;
        SnapPointFormula armHeight = DimensionConsts.BinaryOperatorArmHeight;
        // Each side is measured by its own operand, so the output stays over the operator's
        // middle: with a middle of 40 and operands of 100 and 60, the sides are 120 and 80. The
        // depth is the block's own height or the arm with the deeper operand, whichever is larger.
        AddOutput(block, new(
            halfMiddle + WidthOf([left]),
            halfMiddle + WidthOf([right]),
            new Max(DimensionConsts.DataBlockHeightFormula, armHeight + DepthOf([left, right]))));
    }

    /// <summary>
    /// The output becomes the anchor, and its formula covers the whole block with all that is
    /// plugged in.
    /// </summary>
    private static void AddOutput(DataBlock block, SnapPointDimensionFormula dimensions) =>
        block.AnchorSnapPoint = AddSnapPoint(block, OutputSnapPointName, TopOuterData, block.OutBehaviour, dimensions);

    /// <summary>Of sockets side by side, with what hangs in them.</summary>
    private static SnapPointFormula WidthOf(IEnumerable<SnapPoint> sockets) =>
        sockets.Select(socket => new OtherSnapPoint(socket, Side1) + new OtherSnapPoint(socket, Side2)).Aggregate((sum, width) => sum + width);

    /// <summary>
    /// Sockets hang side by side, so the deepest counts: 40 and 90 give 90. Starting from zero
    /// makes an empty list give zero instead of throwing.
    /// </summary>
    private static SnapPointFormula DepthOf(IEnumerable<SnapPoint> sockets) =>
        sockets.Aggregate(DimensionConsts.ZeroFormula, (deepest, socket) => new Max(deepest, new OtherSnapPoint(socket, Depth)));
}
