using Kivo.Logger;
using Modules.SnapSystem.Formula;

namespace Modules.SnapSystem.Engine;

/// <summary>Finds the blocks and snap points that a pick-up, a snap or a new size concerns.</summary>
internal static class BlockSetCalculator
{
    private const int MostBlocks = 100_000;

    private static readonly ILog Logger = LogManager.GetLogger(typeof(BlockSetCalculator));

    /// <summary>The blocks that move with the held one. All other connections of that set are broken.</summary>
    /// <param name="disconnectedPoints">The points left behind.</param>
    public static List<ConnectedBlock> PickUpSet(ISnapBlock heldBlock, out List<SnapPoint> disconnectedPoints)
    {
        var leftBehind = new List<SnapPoint>();
        var set = Walk(new ConnectedBlock(heldBlock, null), "PickUp", (_, point) =>
        {
            if (point.Attributes.Surface == SnapSurface.Inner || TakesPartnerAlong(point))
                return true;

            leftBehind.Add(point.ConnectedTo!);
            return false;
        });

        SnapModelLogic.DisconnectSet(leftBehind);
        disconnectedPoints = leftBehind;
        return set;
    }

    public static List<ConnectedBlock> ConnectedBlockSetFromBlock(ISnapBlock initial) => ConnectedBlockSet(new ConnectedBlock(initial, null));

    /// <summary>
    /// Everything connected to a block. From inside a lane the enclosing block is found twice, and nothing to its left.
    /// </summary>
    public static List<ConnectedBlock> ConnectedBlockSet(ConnectedBlock initial) =>
        Walk(initial, "CalculateBlocksToPosition", (item, point) =>
            item.BlockSnapPoint is not { Attributes.Surface: SnapSurface.Inner }
            || (point.Attributes.Sticky && !point.ConnectedTo!.Attributes.Sticky));

    public static List<ConnectedBlock> BlocksPushedByResizing(IEnumerable<SnapPoint> redimensionedSnapPoints, SnappingEnvironment env) =>
        BlocksPushedByResizing(redimensionedSnapPoints.Select(point => point.SnapBlock), env);

    /// <summary>All that hangs from the resized blocks, each after the block it hangs from.</summary>
    public static List<ConnectedBlock> BlocksPushedByResizing(IEnumerable<ISnapBlock> resizedBlocks, SnappingEnvironment env)
    {
        var pushed = new List<ConnectedBlock>();
        var resized = resizedBlocks.Distinct().ToList();
        var left = resized.ToHashSet();
        foreach (var block in resized)
        {
            if (left.Contains(block))
                AddHangingBlocks(FindTopmost(block, left, env), left, env, pushed);
        }

        return pushed;
    }

    /// <summary>The points whose dimensions would change with the snap.</summary>
    public static List<SnapPoint> AffectedSnapPoints(SnapCandidate candidate) => AffectedSnapPoints(
        candidate.AllPairs.SelectMany(pair => (SnapPoint[])[pair.Dragged, pair.Placed]), new HypotheticalFormulaEnvironment(candidate));

    /// <summary>The points whose dimensions change with what the given ones are connected to. Some may appear twice.</summary>
    public static List<SnapPoint> AffectedSnapPoints(IEnumerable<SnapPoint> changedSnapPoints, SnappingEnvironment env)
    {
        var affected = new List<SnapPoint>();
        var pending = new Stack<SnapPoint>(changedSnapPoints.Where(point => point.DimensionFormula.DependsOnPeer()));
        while (pending.TryPop(out var changed))
        {
            foreach (var point in changed.SnapBlock.SnapPoints)
            {
                if (point == changed)
                {
                    affected.Add(point);
                }
                else if (point.DimensionFormula.DependsOnFellowSnapPoint(changed))
                {
                    affected.Add(point);
                    if (env.GetPeerOf(point) is { } peer && peer.DimensionFormula.DependsOnPeer())
                        pending.Push(peer);
                }
            }
        }

        return affected;
    }

    /// <summary>
    /// Follows connections from block to block. A lane is entered by its start alone, and never left again from inside
    /// when it was entered that way.
    /// </summary>
    /// <param name="follows">Whether to go on through a connected point of a block that was found.</param>
    private static List<ConnectedBlock> Walk(ConnectedBlock initial, string purpose, Func<ConnectedBlock, SnapPoint, bool> follows)
    {
        var found = new List<ConnectedBlock> { initial };
        for (var i = 0; i < found.Count; i++)
        {
            GuardAgainstLoop(found, i, purpose);
            var item = found[i];
            foreach (var point in item.Block.SnapPoints)
            {
                if (point == item.BlockSnapPoint || !point.IsConnected || point.ConnectedTo!.SnapBlock == item.ParentBlock)
                    continue;
                if (point is { Attributes.Surface: SnapSurface.Inner, IsSocket: true })
                    continue;
                if (follows(item, point))
                    found.Add(new ConnectedBlock(point.ConnectedTo.SnapBlock, point.ConnectedTo, point, item.ParentBlock));
            }
        }

        return found;
    }

    private static void GuardAgainstLoop(List<ConnectedBlock> found, int index, string purpose)
    {
        if (index % 100 == 99)
            Logger.Error($"{purpose}: Got {found.Count} blocks (processing #{index}). Potential loop?");
        if (index <= MostBlocks)
            return;

        for (var i = 0; i < found.Count; i++)
            Logger.Debug($"- #{i + 1}: {found[i]}");
        throw new InvalidOperationException("Block loop error!");
    }

    private static bool TakesPartnerAlong(SnapPoint outerPoint) =>
        outerPoint.Attributes.Sticky && outerPoint.ConnectedTo!.Attributes is { Sticky: false, Surface: SnapSurface.Outer };

    private static ISnapBlock FindTopmost(ISnapBlock block, HashSet<ISnapBlock> resized, SnappingEnvironment env)
    {
        while (PeerOfAnchor(block, env) is { } above && resized.Contains(above.SnapBlock))
            block = above.SnapBlock;
        return block;
    }

    private static void AddHangingBlocks(ISnapBlock topmost, HashSet<ISnapBlock> left, SnappingEnvironment env, List<ConnectedBlock> pushed)
    {
        var pending = new Stack<ConnectedBlock>();
        pending.Push(new ConnectedBlock(topmost, topmost.AnchorSnapPoint, PeerOfAnchor(topmost, env), null));
        while (pending.TryPop(out var item))
        {
            if (item.CauseSnapPoint is not null)
                pushed.Add(item);
            left.Remove(item.Block);

            foreach (var point in item.Block.SnapPoints)
            {
                if (point.IsAnchorPoint || env.GetPeerOf(point) is not { Attributes.Surface: SnapSurface.Outer } peer)
                    continue;
                if (point.Attributes.Surface == SnapSurface.Outer || peer.IsAnchorPoint)
                    pending.Push(new ConnectedBlock(peer.SnapBlock, peer, point, item.ParentBlock));
            }
        }
    }

    private static SnapPoint? PeerOfAnchor(ISnapBlock block, SnappingEnvironment env) =>
        block.AnchorSnapPoint is { } anchor ? env.GetPeerOf(anchor) : null;
}
