using Modules.SnapSystem.Formula;

namespace Modules.SnapSystem.Engine;

public static partial class SnapModelLogic
{
    /// <summary>Takes the block and all that hangs from it out of the program.</summary>
    public static PickedUpBlocks PickUp(ISnapBlock heldBlock)
    {
        var blocks = BlockSetCalculator.PickUpSet(heldBlock, out var disconnectedPoints);
        return new PickedUpBlocks(blocks, EdgePoints(blocks), disconnectedPoints);
    }

    /// <summary>
    /// The free points by which the set can snap. A single block with one empty lane also offers that, to be wrapped
    /// around other blocks.
    /// </summary>
    public static List<SnapPoint> EdgePoints(IReadOnlyCollection<ConnectedBlock> blockSet)
    {
        var free = blockSet.SelectMany(item => item.Block.SnapPoints).Where(point => !point.IsConnected && !IsPassive(point)).ToList();
        if (blockSet.Count != 1 || free.Count(IsInner) > 1)
            free.RemoveAll(IsInner);
        return free;

        static bool IsInner(SnapPoint point) => point.Attributes.Surface == SnapSurface.Inner;
    }

    /// <summary>Whether the point only takes what is dragged to it, and never looks for a place itself.</summary>
    public static bool IsPassive(SnapPoint snapPoint) =>
        snapPoint.IsSocket && snapPoint.Attributes is { Sticky: true } or { Surface: SnapSurface.Inner };

    /// <summary>What a snap of the candidate would move and resize.</summary>
    public static BlockPositioningInfo CalculateBlocksToPosition(SnapCandidate snapCandidate)
    {
        var pair = snapCandidate.AllPairs.FirstOrDefault(pair => pair.Dragged.IsAnchorPoint) ?? snapCandidate.MainPair;
        var (dragged, placed) = (pair.Dragged, pair.Placed);
        var resized = BlockSetCalculator.AffectedSnapPoints(snapCandidate);
        return new BlockPositioningInfo(
            dragged,
            placed,
            BlockSetCalculator.ConnectedBlockSet(new ConnectedBlock(dragged.SnapBlock, dragged, placed, null)),
            BlockSetCalculator.BlocksPushedByResizing(resized, new HypotheticalFormulaEnvironment(snapCandidate)),
            resized);
    }
}
