namespace Modules.SnapSystem.Engine;

/// <param name="blocks">In the order in which they were found.</param>
public class ConnectedBlocks(List<ConnectedBlock> blocks)
{
    public List<ConnectedBlock> Blocks { get; } = blocks;
}
