/*
 * Undo puts a deleted composite block back into the project and the palette, with its folder and
 * recordings; Redo deletes it again. Both work on the current state of the canvas handler, which
 * may have changed since the deletion, so both check it and throw when the step no longer fits.
 * The palette animations are queued first and start with DoRunAnimationQueue.
 */
using Programming.Persistence;

namespace Programming;

/// <summary>Takes the deletion of a composite block back, and repeats it.</summary>
internal static class BlockDeletion
{
    private static ICanvasHandler Handler => CanvasHandler.Instance;

    /// <exception cref="InvalidOperationException">Another block has taken its name.</exception>
    /// <exception cref="InvalidDataException">A block that it uses has been changed meanwhile.</exception>
    public static void Undo(CompositeBlockUndoEventData deleted)
    {
        var record = deleted.blockDefinition;
        if (Handler.HasCompositeBlock(record.typeName!))
            throw new InvalidOperationException("Already has a block called " + record.typeName);

        var project = Handler.CurrentProject!;
        project.SaveCanvas();
        new CanvasRenewal(record.canvas, project.Project.compositeBlockDefinitions).Run();
        // Noted before the block returns, so that a fault the project already had doesn't stop the
        // undo; only one that appears with the block does.
        var wasSound = project.FindFault() is null;
        project.RestoreBlockFolder(record);
        record.resourceScope = new ResourceScope();
        // Has to follow RestoreBlockFolder, as the new bank is built on the record's folder.
        if (record.compositeBlockAudioBank is not null)
            RestoreRecordings(record, deleted.audioClip);

        var view = PaletteUtil.AddNewBlockToPalette(record);
        if (wasSound && project.FindFault() is { } fault)
        {
            // Takes the definition out again before reporting the fault, so that the failed undo
            // doesn't leave it in the project.
            Handler.DeleteCompositeBlockDefinition(record.typeName!);
            throw new InvalidDataException(fault);
        }

        if (view is null)
            return;

        view.AddLayoutElementWidthAnimationToQueue(0, WidthOf(view), null);
        view.AddBlockScaleAnimationToQueue(null, invert: false);
        AnimationHelper.Instance.DoRunAnimationQueue();
    }

    /// <exception cref="InvalidOperationException">An undo on another canvas has put the block to use meanwhile, or its own canvas is open.</exception>
    public static void Redo(CompositeBlockUndoEventData deleted)
    {
        var typeName = deleted.blockDefinition.typeName!;
        if (Handler.IsBlockInUse(typeName) || Handler.EditedBlockId == typeName)
            throw new InvalidOperationException($"The block {typeName} is in use.");

        // Without a palette view there is nothing to animate, so the definition is deleted at
        // once.
        if (PaletteManager.Instance.GetBlockPaletteViewFromType(typeName) is not { } view)
        {
            Handler.DeleteCompositeBlockDefinition(typeName);
            return;
        }

        view.AddBlockScaleAnimationToQueue(null, invert: true);
        // The deletion itself is the callback of the width animation. It registers no undo event,
        // since it repeats a deletion that already has one.
        view.AddLayoutElementWidthAnimationToQueue(WidthOf(view), 0, () => PaletteUtil.DeleteBlockWithAnimation(view, registerUndoEvent: false, null));
        AnimationHelper.Instance.DoRunAnimationQueue();
    }

    private static void RestoreRecordings(PCompositeBlockDefinition record, SerializedAudioClip? clip)
    {
        var bank = record.compositeBlockAudioBank = new CompositeBlockAudioBank(record.folder!, record);
        bank.AddAudioClip(clip);
        // Files are written only when there is a clip and the project is saved normally; otherwise
        // the clip stays in the bank alone.
        if (clip is not null && Handler.ProjectSaveStrategy == SaveStrategy.NormalSave)
            bank.SaveAudioFiles();
    }

    private static float WidthOf(BlockPaletteView view) => view.GetComponent<LayoutElement>()?.MinWidth ?? 0;
}
