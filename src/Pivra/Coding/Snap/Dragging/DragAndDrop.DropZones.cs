/*
 * Finds the drop zone under the pointer and updates zone and blocks as a drag enters or leaves it.
 * Enter keeps the zone's answer in dropZoneIsAccepting, and Leave takes back the highlight and the
 * parent that Enter set. Both need PickedUpBlocks to be set.
 */
namespace Modules.SnapSystem;

public sealed partial class DragAndDrop
{
    /// <summary>Whether the drop zone that was entered last takes the dragged blocks.</summary>
    private bool dropZoneIsAccepting;

    private List<ISnapBlock> DraggedBlocks => PickedUpBlocks!.Blocks.ConvertAll(item => item.Block);

    private static IDropZone? FindDropZone(PointerEventData eventData)
    {
        // The first zone that reports a hit wins, so list order decides where zones overlap.
        // Without a list the result is null.
        foreach (var zone in SnapSystemConfiguration.DropZones ?? [])
        {
            if (zone.IsOverDropZone(eventData.Position, eventData.PressCamera))
                return zone;
        }

        return null;
    }

    private void Leave(IDropZone zone)
    {
        zone.ShowZoneAsSelected(false);
        foreach (var item in PickedUpBlocks!.Blocks)
        {
            PutUnder(SnapSystemConfiguration.ProgrammingParentTransform, item.Block);
            zone.ShowBlockAsNotOverZone(item.Block.View!);
        }
    }

    private void Enter(IDropZone zone)
    {
        dropZoneIsAccepting = zone.WillAccept(DraggedBlocks);
        if (!dropZoneIsAccepting)
        {
            // The blocks keep their parent and look here; only the zone changes.
            zone.ShowZoneAsRejecting();
            return;
        }

        zone.ShowZoneAsSelected(true);
        foreach (var item in PickedUpBlocks!.Blocks)
        {
            PutUnder(zone.DropZoneAsParent ?? SnapSystemConfiguration.ProgrammingParentTransform, item.Block);
            zone.ShowBlockAsOverZone(item.Block.View!);
        }
    }

    private static void PutUnder(Transform? parent, ISnapBlock block) => block.View!.RootGameObject.Transform.SetParent(parent);
}
