/*
 * Keeps the views of one canvas in a list, and sizes, places and stacks the strips of connected
 * blocks. PlaceStrip takes the set of blocks connected to a start block, and hands the same set to
 * sizing, positioning and raising in turn. Raising goes through RaiseBlocks, which ends in
 * FixRelativeDepths. One observer, if set, is told of blocks added and removed here.
 */
using System.Numerics;
using Modules.SnapSystem.Engine;
using Modules.SnapSystem.Formula;

namespace Modules.SnapSystem;

public class SimpleSnapBlockWorld(string name) : ISnapBlockWorld
{
    /// <summary>In the order in which they came, which also decides between equally near targets of a drag.</summary>
    private readonly List<SnapBlockView> viewsOnCanvas = [];

    private ISnapBlockWorldObserver? observer;

    public string Name { get; } = name;

    public override ISnapBlockWorldObserver? Observer => observer;

    public void SetObserver(ISnapBlockWorldObserver newObserver)
    {
        // The observer can be set only once; even the same one again throws.
        if (observer is not null)
            throw new InvalidOperationException("Observer already set");
        observer = newObserver;
    }

    public override void AddView(SnapBlockView view)
    {
        // A view moving in from another world leaves that one first, so that its observer hears of
        // the removal before this one hears of the addition.
        if (view.SnapBlockWorld != this)
            view.SnapBlockWorld?.RemoveView(view);

        view.SnapBlockWorld = this;
        viewsOnCanvas.Add(view);
        if (view.SnapBlock is not null)
            observer?.OnBlockAdded(view.SnapBlock);
    }

    public override void RemoveView(SnapBlockView view)
    {
        // A view that isn't in the list is ignored, so its removal is not reported twice.
        if (viewsOnCanvas.Remove(view) && view.SnapBlock is not null)
            observer?.OnBlockRemoved(view.SnapBlock);
    }

    public override void PositionAndPlaceStrip(ISnapBlockView snapBlockView, Vector2 position)
    {
        snapBlockView.SetWorldPosition(position);
        PlaceStrip(snapBlockView.SnapBlock!);
    }

    /// <summary>Sizes and places everything connected to the block, which stays where it is, and draws it on top.</summary>
    public void PlaceStrip(ISnapBlock startBlock)
    {
        var strip = BlockSetCalculator.ConnectedBlockSetFromBlock(startBlock);
        SnapEngineUtil.RedimensionBlocks(strip, new NormalFormulaEnvironment(), onlyVisual: false);
        SnapEngineUtil.PositionBlocks(strip, onlyVisual: false);
        RaiseBlocks(new ConnectedBlocks(strip));
    }

    /// <summary>Draws the block above all others, with all that hangs from it.</summary>
    public void RaiseStrip(ISnapBlock block) => RaiseBlocks(new ConnectedBlocks(BlockSetCalculator.ConnectedBlockSetFromBlock(block)));

    /// <summary>Draws the blocks above all others, the first on top, but each above the block that it hangs from.</summary>
    public void RaiseBlocks(ConnectedBlocks blocks)
    {
        // Goes backwards, because the block raised last ends on top, and that has to be the first.
        foreach (var item in Enumerable.Reverse(blocks.Blocks))
            (item.Block.View as SnapBlockView)?.DrawOnTop();
        FixRelativeDepths(blocks);
    }

    /// <summary>
    /// Follows the anchors from each block towards the root, then settles depths from the root end
    /// outwards. If C hangs from B and B from A, the stack pops B over A first, then C over B; the
    /// other way round, B could rise above C afterwards.
    /// </summary>
    public void FixRelativeDepths(ConnectedBlocks blocks)
    {
        var remaining = blocks.Blocks.Select(item => item.Block).ToHashSet();
        var chain = new Stack<(ISnapBlock Block, ISnapBlock Above)>();
        foreach (var item in blocks.Blocks)
        {
            var block = item.Block;
            // Taking the block out of the set handles it once and ends the walk at blocks already
            // settled. A block outside the set also ends it, but the link to that block is still
            // applied.
            while (block.AnchorSnapPoint is { IsConnected: true } anchor && remaining.Remove(block))
            {
                var above = anchor.ConnectedTo!.SnapBlock;
                chain.Push((block, above));
                block = above;
            }

            while (chain.TryPop(out var link))
            {
                if (link.Above.View is { } viewAbove)
                    link.Block.View?.DrawOver(viewAbove);
            }
        }
    }

    public override IEnumerable<ISnapBlock> GetAllSnapBlocks() => GetBlocksSatisfying(_ => true);

    public override IEnumerable<ISnapBlock> GetAllConnectedSnapBlocksForBlock(ISnapBlock block) =>
        BlockSetCalculator.ConnectedBlockSetFromBlock(block).Select(item => item.Block);

    /// <summary>
    /// Views without a block are left out. The list is a copy, so callers may add or delete blocks
    /// while they go through it.
    /// </summary>
    public override IEnumerable<ISnapBlock> GetBlocksSatisfying(Predicate<ISnapBlock> criterion) =>
        viewsOnCanvas.Select(view => view.SnapBlock).OfType<ISnapBlock>().Where(block => criterion(block)).ToList();

    public override void DeleteAllSnapBlocks()
    {
        // Goes backwards, so that a view leaving the list as it is deleted doesn't shift those
        // still to come.
        for (var i = viewsOnCanvas.Count - 1; i >= 0; i--)
            viewsOnCanvas[i].DeleteBlock();
    }

    public override void DeleteSnapBlock(ISnapBlock block) => (block.View as SnapBlockView)?.DeleteBlock();

    public override string ToString() => Name;
}
