using Modules.SnapSystem;

namespace Programming;

/// <summary>Also stops the programs that run at the blocks which are thrown away.</summary>
internal sealed class InterruptingDeletionDropZone(List<RectTransform> area) : DeletionDropZone(area)
{
    public override void HandleDrop(IReadOnlyList<ISnapBlock> snapBlocks)
    {
        base.HandleDrop(snapBlocks);
        ExecutionManager.InterruptStrip(snapBlocks);
    }
}
