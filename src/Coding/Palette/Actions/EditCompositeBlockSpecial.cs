/*
 * Takes a block's entry from the click to the end of its editing. Closing the drop zone sinks the
 * entry back, while the two buttons go through LeaveZoneTo and then delete or upgrade. An upgrade
 * copies the block first, then deletes it from the project and hands on OfferLibraryAnew to bring
 * the library's version into the palette.
 */
namespace Programming;

/// <summary>Opens the drop zone for a block, and offers to delete it or to move it into the user's library.</summary>
public sealed class EditCompositeBlockSpecial : EditBlockSpecialAction
{
    public override void OnClick(BlockPaletteView blockPaletteView)
    {
        base.OnClick(blockPaletteView);
        Lift(
            blockPaletteView,
            onDeleteClicked: () => LeaveZoneTo(() => PaletteUtil.DeleteBlockWithAnimation(blockPaletteView, registerUndoEvent: true, null)),
            onUpgradeClicked: () => LeaveZoneTo(() => UpgradeBlock(blockPaletteView)));
        // A forced closing leaves no time for animation, so the entry returns at once.
        OpenDropZone(blockPaletteView, (_, forced) => OnDialogClosed(isBlockSaved: true, blockPaletteView, animate: !forced));
        InteractionLifespan.SetInteraction(null);
    }

    /// <summary>The block leaves the project only when the library has a sound copy of it. That can't be undone.</summary>
    public void UpgradeBlock(BlockPaletteView blockPaletteView)
    {
        var record = ((ICompositeBlockDefinition)blockPaletteView.Definition!).SerializableBlockDefinition;
        // On a refusal the project stays untouched: the user gets the reason and the entry sinks
        // back.
        if (BlockUpgrade.CopyToLibrary(record, CanvasHandler.Instance.CurrentProject!.Project) is { } refusal)
        {
            ZIBInterface.Instance?.SendMessageToClient(MessageType.GenericError, refusal);
            OnDialogClosed(isBlockSaved: true, blockPaletteView, animate: true);
            return;
        }

        PaletteUtil.DeleteBlockWithAnimation(blockPaletteView, registerUndoEvent: false, OfferLibraryAnew);
    }

    private static void LeaveZoneTo(Action act)
    {
        // Queued before the action adds its own animations, so the zone closes first.
        CompositeBlockDropZone.Instance!.AddCloseAnimationToQueue();
        act();
        InputBlockerManager.Instance.RemoveInputBlocker();
    }

    private static void OfferLibraryAnew()
    {
        // Without an open canvas there is nothing to show a palette for.
        if (CanvasHandler.Instance.CurrentProject?.CurrentCanvasModus is not { } canvas)
            return;

        // The order counts: the new scope comes before the list is loaded, and the blocks are set
        // before the palette is loaded and shown.
        BlockLibrary.SetNewLibraryResourceScope();
        BlockDefinitionManager.Instance.SetLibraryBlockSet(BlockLibrary.LoadBlockList());
        PaletteStateController.Instance.LoadPaletteDefinition();
        PaletteManager.Instance.ShowPaletteFor(canvas, hideWidgets: false);
    }
}
