using System.Collections;
using System.Numerics;
using Modules.SnapSystem;

namespace Programming;

/// <summary>One copy, from the touch that makes it until it has its place.</summary>
internal sealed class DuplicationEvent(PointerEventData eventData)
{
    // In canvas units.
    private const float MarginBelowInstructions = 80;
    private const float MarginBelowValues = 105;

    private IBlock originalBlock = null!;
    private BlockView duplicateBlockView = null!;

    /// <returns>The view of the copy's first block; none when nothing was copied.</returns>
    public BlockView? CreateDuplicate(IBlock block)
    {
        if (CanvasHandler.Instance.DuplicateBlocks(block) is not { } copy)
            return null;

        (originalBlock, duplicateBlockView) = (block, copy);
        PlaceAt(block.View!.GetWorldPosition());
        return copy;
    }

    /// <summary>After a tap: puts the copy below the touched strip, as far down as it takes to cover nothing, and brings it into view.</summary>
    public void PlaceActiveDuplicate()
    {
        var lowest = SnapSystemFacade.GetLowestPositionedBlockInStrip(originalBlock)!;
        var distance = lowest.View!.ContentView!.RectTransform.Size.Y + (lowest is IInstructionBlock ? MarginBelowInstructions : MarginBelowValues);
        var place = new Vector2(originalBlock.View!.GetWorldPosition().X, lowest.View.GetWorldPosition().Y - (distance * ProgrammingScene.CanvasScale));
        PlaceAt(place);
        PlaceAt(place - new Vector2(0, DepthOfFreeRoom()));
        AnimationHelper.Instance.StartRoutine(AnimateCameraToDuplicate(duplicateBlockView));
    }

    /// <summary>At a drag: the pointer takes the copy along in place of what it has touched.</summary>
    public void InitializeEventsOnDuplicate() => BlockViewFactory.HandToPointer(duplicateBlockView.SnapBlockView!.RootGameObject, eventData);

    /// <summary>Waits a frame, in which the copy is laid out.</summary>
    public IEnumerator AnimateCameraToDuplicate(BlockView duplicate)
    {
        yield return null;
        if (duplicate.IsAlive())
            CameraManager.Instance.Reveal(duplicate.SnapBlockView!.SnapBlock!);
    }

    /// <summary>How much further down the copy would have to lie.</summary>
    private float DepthOfFreeRoom()
    {
        var (canvas, world) = (CanvasHandler.Instance.CurrentProgrammingCanvasView, SnapSystemFacade.RealSnapBlockWorld);
        var copy = duplicateBlockView.SnapBlockView!.SnapBlock!;
        var (start, margin) = (canvas.CalculateWorldBoundsForBlockStrip(copy).Front, MarginBelowInstructions);
        if (copy is IDataBlock)
        {
            // Its live value takes room above it, but shows only from the next frame on.
            var top = copy.View!.GetWorldPosition().Y + (OutputDisplayTemplate.Height * ProgrammingScene.CanvasScale);
            (start, margin) = (start with { Height = top - start.Y }, MarginBelowValues - OutputDisplayTemplate.Height);
        }

        var area = start;
        foreach (var other in world.GetAllSnapBlocks().Except(world.GetAllConnectedSnapBlocksForBlock(copy)).Select(AreaOf).OrderByDescending(other => other.YMax))
        {
            if (area.Overlaps(other))
                area = area with { Y = other.YMin - (margin * ProgrammingScene.CanvasScale) - area.Height };
        }

        return start.Y - area.Y;

        static Rect AreaOf(ISnapBlock block) => block.View?.ContentView?.RectTransform.GraphicsBounds?.Front ?? default;
    }

    private void PlaceAt(Vector2 position) => SnapSystemFacade.RealSnapBlockWorld.PositionAndPlaceStrip(duplicateBlockView.SnapBlockView!, position);
}
