namespace Programming;

/// <summary>Of the entries of blocks that the child may change.</summary>
public abstract class EditBlockSpecialAction : PaletteSpecialAction
{
    public override void OnDialogClosed(bool isBlockSaved, BlockPaletteView? pBlockPaletteView, bool animate)
    {
        EditedBlock.HideEditedBlockView(null, animate, animateToZero: !isBlockSaved);
        AnimationHelper.Instance.DoRunAnimationQueue();
    }

    /// <summary>Queues how the entry comes into view and is lifted out of the strip.</summary>
    protected void Lift(BlockPaletteView entry, Action onDeleteClicked, Action? onUpgradeClicked)
    {
        serializedDefinition = ((ICompositeBlockDefinition)entry.Definition!).SerializableBlockDefinition;
        QueueScrollTo(entry);
        EditedBlock.ShowBlock(onDeleteClicked, onUpgradeClicked, completionAction: null, entry, animateFromZero: false);
    }
}
