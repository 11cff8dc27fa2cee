namespace Modules.SnapSystem.Engine;

/// <param name="edgePoints">The points of the set that may form snaps.</param>
/// <param name="disconnectedPoints">The points left behind, which were connected to the set.</param>
public sealed class PickedUpBlocks(List<ConnectedBlock> blocks, List<SnapPoint> edgePoints, List<SnapPoint> disconnectedPoints)
    : ConnectedBlocks(blocks)
{
    public List<SnapPoint> EdgePoints { get; } = edgePoints;

    public List<SnapPoint> DisconnectedPoints { get; } = disconnectedPoints;
}
