using System.Numerics;
using Modules.Common.Extensions;
using Programming.Persistence;

namespace Programming;

/// <summary>Of the buttons that make a block. The block is there from the tap on, and goes again if it stays empty.</summary>
internal abstract class NewBlockSpecialAction : PaletteSpecialAction
{
    public override void OnClick(BlockPaletteView blockPaletteView)
    {
        base.OnClick(blockPaletteView);

        // The block needs a folder, and a template gets one of its own only by being saved.
        if (CanvasHandler.Instance.ProjectSaveStrategy == SaveStrategy.SaveInNewFolder)
            CanvasHandler.Instance.SaveProject(forceSave: true, generateThumbnail: true, onDoneSaving: null);
    }

    public override void OnDialogClosed(bool isBlockSaved, BlockPaletteView? pBlockPaletteView, bool animate)
    {
        EditedBlock.HideEditedBlockView(null, animate, animateToZero: !isBlockSaved);
        if (!isBlockSaved)
            Withdraw(pBlockPaletteView);
        AnimationHelper.Instance.DoRunAnimationQueue();
    }

    /// <summary>Adds the block to the project, and queues how its place opens in the palette and it grows out of that.</summary>
    /// <returns>None when the open tab doesn't show such blocks; then the block is gone again.</returns>
    protected BlockPaletteView? Introduce(PCompositeBlockDefinition record)
    {
        serializedDefinition = record;
        if (PaletteUtil.AddNewBlockToPalette(record) is not { } entry)
        {
            Logger.Warn("Something is wrong in palette. New model block was not placed in same tab as plus-button");
            CanvasHandler.Instance.DeleteCompositeBlockDefinition(record.typeName!);
            return null;
        }

        entry.Transform.LocalScale = Vector3.Zero;
        entry.AddLayoutElementWidthAnimationToQueue(0, entry.LayoutElement.MinWidth ?? 0, null);
        QueueScrollTo(entry);
        EditedBlock.ShowBlock(onDeleteClicked: null, onUpgradeClicked: null, () => entry.Transform.LocalScale = Vector3.One, entry, animateFromZero: true);
        return entry;
    }

    /// <param name="forced">There is no time left for the entry to shrink away: the project closes.</param>
    protected void Conclude(BlockPaletteView entry, bool saved, bool forced)
    {
        if (!saved && forced)
            entry.Definition = null;
        OnDialogClosed(saved, entry, animate: true);
    }

    private void Withdraw(BlockPaletteView? entry)
    {
        var (typeName, project) = (serializedDefinition.typeName!, CanvasHandler.Instance.CurrentProject);
        project?.WithdrawnBlocks.Add(typeName);
        if (entry?.Definition is null)
        {
            DeleteUnlessOpened();
            return;
        }

        // Another palette may have taken the entry's place while the child is on the way into the block.
        if (entry.IsAlive())
            entry.Transform.LocalScale = Vector3.Zero;
        entry.AddLayoutElementWidthAnimationToQueue(entry.LayoutElement.MinWidth ?? 0, 0, DeleteUnlessOpened);

        void DeleteUnlessOpened()
        {
            project?.WithdrawnBlocks.Remove(typeName);
            if (entry?.Definition is { Category: not Category.UserSound } && CanvasHandler.Instance.EditedBlockId == typeName)
                return;

            CanvasHandler.Instance.DeleteCompositeBlockDefinition(typeName);
            Strip.UpdateScrollRectUI();
        }
    }
}
