/*
 * Deletes dropped blocks through their views, and fades a block for as long as it is shown as over
 * the zone. The areas act as one: a pointer inside any of them is enough.
 */
using System.Numerics;

namespace Modules.SnapSystem;

/// <summary>Throws away what is dropped on any of its areas.</summary>
internal class DeletionDropZone(List<RectTransform> area) : IDropZone
{
    public Transform? DropZoneAsParent => SnapSystemConfiguration.PaletteParentTransform;

    public bool IsOverDropZone(Vector2 pointerPosition, Camera? camera)
    {
        foreach (var place in area)
        {
            if (place.ContainsScreenPoint(pointerPosition, camera))
                return true;
        }

        return false;
    }

    /// <summary>
    /// Depends on the global setting alone, not on the blocks. HandleDrop doesn't check it itself.
    /// </summary>
    public bool WillAccept(IReadOnlyList<ISnapBlock> snapBlocks) => !SnapSystemConfiguration.DisallowDeletion;

    public void ShowZoneAsSelected(bool selected)
    {
    }

    public void ShowZoneAsRejecting()
    {
    }

    public void ShowBlockAsOverZone(ISnapBlockView blockView) => blockView.Fade(true);

    public void ShowBlockAsNotOverZone(ISnapBlockView blockView) => blockView.Fade(false);

    public virtual void HandleDrop(IReadOnlyList<ISnapBlock> snapBlocks)
    {
        SnapSystemConfiguration.SnapSoundRepo?.PlaySound("Delete");
        // A block whose view is missing or of another type is passed over, and its OnDeleteBlock
        // isn't called from here.
        foreach (var block in snapBlocks)
            (block.View as SnapBlockView)?.DeleteBlock();
    }
}
