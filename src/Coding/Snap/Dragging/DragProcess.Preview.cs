using Modules.SnapSystem.Engine;
using Modules.SnapSystem.Formula;

namespace Modules.SnapSystem;

public sealed partial class DragProcess
{
    private HashSet<SnapPoint> temporarilyRedimensionedSnapPoints = [];
    private HashSet<SnapBlockView> movedViews = [];
    private EngineObject? ghostParent;

    /// <summary>The snap that the preview shows.</summary>
    public SnapCandidate? CurrentCandidateResizedFor { get; private set; }

    /// <summary>
    /// Shows the canvas as the snap would leave it. The dragged blocks themselves stay under the pointer and leave ghosts
    /// where they would go.
    /// </summary>
    public void ShowSnapPreviewForCurrentCandidate()
    {
        var candidate = CurrentlyValidatedCandidate;
        if (candidate == CurrentCandidateResizedFor)
            return;

        CurrentCandidateResizedFor = candidate;
        if (candidate is not null)
        {
            Preview(candidate);
            return;
        }

        ResizeOnly([]);
        MoveOnly([]);
        SnapEngineUtil.RemoveGhosts(pickedUpBlocks.Blocks, cleanup: false);
    }

    private void Preview(SnapCandidate candidate)
    {
        var info = SnapModelLogic.CalculateBlocksToPosition(candidate);
        ResizeOnly(info.SnapPointsToRedimension!);
        MoveOnly(info.PlacedBlocksToPush);

        var putBack = info.DraggedBlocks.ConvertAll(item => ViewOf(item).ActionToResetToCurrentPosition());
        SnapEngineUtil.RedimensionSnapPoints(info.SnapPointsToRedimension, new HypotheticalFormulaEnvironment(candidate), onlyVisual: true);
        SnapEngineUtil.PositionBlocks(info.DraggedBlocks, onlyVisual: false);
        SnapEngineUtil.PositionBlocks(info.PlacedBlocksToPush, onlyVisual: true);
        SnapEngineUtil.SetGhostsAtCurrentPosition(info.DraggedBlocks, PlaceGhostParent(candidate.MainPair.Placed.SnapBlock));
        putBack.ForEach(action => action());
    }

    /// <summary>Gives all points their real sizes back but those that the next preview resizes.</summary>
    private void ResizeOnly(IEnumerable<SnapPoint> points)
    {
        var resized = points.ToHashSet();
        SnapEngineUtil.RedimensionSnapPoints(temporarilyRedimensionedSnapPoints.Except(resized), new NormalFormulaEnvironment(), onlyVisual: false);
        temporarilyRedimensionedSnapPoints = resized;
    }

    /// <summary>Shows all blocks where they really are but those that the next preview pushes.</summary>
    private void MoveOnly(IEnumerable<ConnectedBlock> blocks)
    {
        var moved = blocks.Select(ViewOf).ToHashSet();
        foreach (var view in movedViews.Except(moved))
            view.SetWorldPosition(view.GetWorldPosition());
        movedViews = moved;
    }

    private Transform PlaceGhostParent(ISnapBlock placedBlock)
    {
        ghostParent ??= dragAndDrop.World.CreateObject("Ghosts");
        var place = (placedBlock.View as SnapBlockView)?.Transform ?? SnapSystemConfiguration.ProgrammingParentTransform;
        ghostParent.Transform.SetParent(place, keepWorldPlacement: false);
        return ghostParent.Transform;
    }

    private void RemoveGhosts()
    {
        SnapEngineUtil.RemoveGhosts(pickedUpBlocks.Blocks, cleanup: true);
        dragAndDrop.World.Destroy(ghostParent);
        ghostParent = null;
    }

    private static SnapBlockView ViewOf(ConnectedBlock item) => (SnapBlockView)item.Block.View!;
}
