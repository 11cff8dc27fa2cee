using Modules.SnapSystem;
using Modules.SnapSystem.Formula;
using Programming.Blocks;
using static Modules.SnapSystem.SnapPointDimensionComponent;

namespace Programming;

public static partial class BlockModelFactory
{
    private static void AddReporterSnapPoints(DataBlock block)
    {
        var sockets = block.Parameters.Select(parameter => AddParameterSnapPoint(block, parameter)).ToList();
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
        AddOutput(block, new(
            halfMiddle + WidthOf([left]),
            halfMiddle + WidthOf([right]),
            new Max(DimensionConsts.DataBlockHeightFormula, armHeight + DepthOf([left, right]))));
    }

    private static void AddOutput(DataBlock block, SnapPointDimensionFormula dimensions) =>
        block.AnchorSnapPoint = AddSnapPoint(block, OutputSnapPointName, TopOuterData, block.OutBehaviour, dimensions);

    /// <summary>Of sockets side by side, with what hangs in them.</summary>
    private static SnapPointFormula WidthOf(IEnumerable<SnapPoint> sockets) =>
        sockets.Select(socket => new OtherSnapPoint(socket, Side1) + new OtherSnapPoint(socket, Side2)).Aggregate((sum, width) => sum + width);

    private static SnapPointFormula DepthOf(IEnumerable<SnapPoint> sockets) =>
        sockets.Aggregate(DimensionConsts.ZeroFormula, (deepest, socket) => new Max(deepest, new OtherSnapPoint(socket, Depth)));
}
