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

    private const float CameraTime = 0.7f;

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

    /// <summary>After a tap: puts the copy below the touched strip, and brings it into view.</summary>
    public void PlaceActiveDuplicate()
    {
        var lowest = SnapSystemFacade.GetLowestPositionedBlockInStrip(originalBlock)!;
        var distance = lowest.View!.ContentView!.RectTransform.Size.Y + (lowest is IInstructionBlock ? MarginBelowInstructions : MarginBelowValues);
        PlaceAt(new Vector2(originalBlock.View!.GetWorldPosition().X, lowest.View.GetWorldPosition().Y - (distance * ProgrammingScene.CanvasScale)));
        AnimationHelper.Instance.StartRoutine(AnimateCameraToDuplicate(duplicateBlockView));
    }

    /// <summary>At a drag: the pointer takes the copy along in place of what it has touched.</summary>
    public void InitializeEventsOnDuplicate() => BlockViewFactory.HandToPointer(duplicateBlockView.SnapBlockView!.RootGameObject, eventData);

    /// <summary>Waits a frame, in which the copy is laid out.</summary>
    public IEnumerator AnimateCameraToDuplicate(BlockView duplicate)
    {
        yield return null;
        if (!duplicate.IsAlive())
            yield break;

        var camera = CameraManager.Instance;
        var center = camera.CalculateWorldBounds(duplicate.SnapBlockView!.SnapBlock!).Center;
        camera.AnimateCameraTo(center with { Z = camera.CurrentPosition.Z }, camera.CurrentZoom, CameraTime);
    }

    private void PlaceAt(Vector2 position) => SnapSystemFacade.RealSnapBlockWorld.PositionAndPlaceStrip(duplicateBlockView.SnapBlockView!, position);
}
