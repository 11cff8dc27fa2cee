namespace Modules.SnapSystem.Engine;

/// <summary>What a snap moves and resizes, worked out before anything connects.</summary>
/// <param name="DraggedSnapPoint">With the placed one, the pair that positions the dragged set.</param>
/// <param name="DraggedBlocks">Each is placed by the point that leads to it.</param>
/// <param name="PlacedBlocksToPush">Blocks that hang from blocks that change size.</param>
public sealed record BlockPositioningInfo(
    SnapPoint DraggedSnapPoint,
    SnapPoint PlacedSnapPoint,
    List<ConnectedBlock> DraggedBlocks,
    List<ConnectedBlock> PlacedBlocksToPush,
    List<SnapPoint>? SnapPointsToRedimension);
