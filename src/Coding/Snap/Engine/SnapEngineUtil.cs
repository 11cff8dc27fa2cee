using Modules.SnapSystem.Formula;

namespace Modules.SnapSystem.Engine;

/// <summary>
/// Brings views to the sizes and places that the model has worked out. A change that is only visual is a preview, which
/// the caller undoes.
/// </summary>
internal static class SnapEngineUtil
{
    public static void PositionAllBlocks(BlockPositioningInfo positioningInfo)
    {
        RedimensionSnapPoints(positioningInfo.SnapPointsToRedimension, new NormalFormulaEnvironment(), onlyVisual: false);
        PositionBlocks(positioningInfo.DraggedBlocks, onlyVisual: false);
        PositionBlocks(positioningInfo.PlacedBlocksToPush, onlyVisual: false);
    }

    public static void RedimensionSnapPoints(IEnumerable<SnapPoint>? snapPoints, FormulaEnvironment env, bool onlyVisual)
    {
        foreach (var point in snapPoints ?? [])
            SnapModelLogic.AdjustSize(point, env, onlyVisual);
    }

    public static void RedimensionBlocks(IEnumerable<ConnectedBlock> blockSet, FormulaEnvironment env, bool onlyVisual) =>
        RedimensionSnapPoints(blockSet.SelectMany(item => item.Block.SnapPoints), env, onlyVisual);

    /// <summary>Puts each block, in order, onto the point that leads to it.</summary>
    public static void PositionBlocks(IEnumerable<ConnectedBlock>? items, bool onlyVisual)
    {
        foreach (var item in items ?? [])
        {
            if (item is { BlockSnapPoint: { } own, CauseSnapPoint: { } cause })
                ViewOf(item)?.UpdatePositionRelativeTo(cause, own, onlyVisual);
        }
    }

    /// <summary>Each block leaves an image of itself where it is now.</summary>
    public static void SetGhostsAtCurrentPosition(IEnumerable<ConnectedBlock>? blocks, Transform ghostParent)
    {
        foreach (var item in blocks ?? [])
            ViewOf(item)?.SetGhostAtCurrentPosition(ghostParent);
    }

    public static void RemoveGhosts(IEnumerable<ConnectedBlock>? blocks, bool cleanup)
    {
        foreach (var item in blocks ?? [])
            ViewOf(item)?.RemoveGhost(cleanup);
    }

    private static SnapBlockView? ViewOf(ConnectedBlock item) => item.Block.View as SnapBlockView;
}
