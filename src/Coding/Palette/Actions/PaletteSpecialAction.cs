using System.Collections;
using Kivo.Logger;
using Modules.Common.Input;
using Modules.SnapSystem;
using Programming.Persistence;

namespace Programming;

/// <summary>What a tap on an entry of the palette does: it opens a dialog in which a block of the child's own is made or changed.</summary>
public abstract class PaletteSpecialAction
{
    private const float LockTime = 0.1f;

    protected static readonly ILog Logger = LogManager.GetLogger<PaletteSpecialAction>();

    /// <summary>The block that it works on, from the tap on.</summary>
    protected PCompositeBlockDefinition serializedDefinition = null!;

    protected static PaletteScrollView Strip => PaletteManager.Instance.PaletteScrollView;

    protected static EditedBlockCanvas EditedBlock => EditedBlockCanvas.Instance!;

    public virtual void OnClick(BlockPaletteView blockPaletteView) => InteractionLocker.Instance.LockInteraction(this, LockTime);

    /// <param name="isBlockSaved">Whether the block has got something to do.</param>
    public virtual void OnDialogClosed(bool isBlockSaved, BlockPaletteView? pBlockPaletteView, bool animate)
    {
    }

    /// <summary>How far to scroll is worked out when its turn has come: a new entry has no place before that.</summary>
    protected static void QueueScrollTo(BlockPaletteView entry)
    {
        AnimationHelper.Instance.AddToQueue(Scroll(), blocking: true, PaletteAnimationConsts.ScrollViewNormalizedPositionAnimationTime);

        IEnumerator Scroll()
        {
            var steps = entry.IsAlive() ? Strip.SetHorizontalNormalizedPosition(entry.RectTransform) : null;
            while (steps?.MoveNext() == true)
                yield return steps.Current;
        }
    }

    /// <summary>While it is open, a tap on the strip closes it and does nothing else.</summary>
    /// <param name="onClosed">Told whether anything was dropped, and whether it was closed by force.</param>
    protected void OpenDropZone(BlockPaletteView entry, Action<bool, bool> onClosed)
    {
        var zone = CompositeBlockDropZone.Instance!;
        zone.OpenDropZone(entry, serializedDefinition, (saved, forced) =>
        {
            onClosed(saved, forced);
            InputBlockerManager.Instance.RemoveInputBlocker();
        });
        InputBlockerManager.Instance.CreateInputBlocker(Strip.Transform, CloseZone, setAsFirst: false, attachToRoot: false);
        AnimationHelper.Instance.DoRunAnimationQueue();

        void CloseZone()
        {
            SnapSystemFacade.Instance.ForceEndCurrentDragProcesses();
            zone.ClosePreview(animate: true, forceClose: false);
        }
    }

    /// <summary>Gives a sound block the picture that was chosen in the recording dialog, wherever it is seen.</summary>
    protected void ChangeIcon(string iconPath)
    {
        var handler = CanvasHandler.Instance;
        serializedDefinition.iconFilePath = iconPath;
        handler.CompositeBlockDefinitionsChanged = true;
        if (BlockDefinitionManager.Instance.GetBlockDefinition(serializedDefinition.typeName!) is not ICompositeBlockDefinition definition)
            return;

        definition.UpdateIcon();
        (Strip.GetBlockPaletteViewFromType(definition.TypeName)?.Definition as ICompositeBlockDefinition)?.UpdateIcon();
        Strip.UpdateSpriteForBlockPaletteView(definition.TypeName, definition.PaletteIcon);
        handler.UpdateIconOnVisibleBlocksOfType(definition);
    }
}
