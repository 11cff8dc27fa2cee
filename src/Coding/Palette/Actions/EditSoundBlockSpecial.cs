/*
 * Lifts a sound block's entry while the recorder is open on its audio bank. Closing the dialog
 * sinks the entry back, and deleting closes the dialog first.
 */
namespace Programming;

/// <summary>Opens the recording dialog on a sound block's recording, and offers to delete the block.</summary>
internal sealed class EditSoundBlockSpecial : EditBlockSpecialAction
{
    public override void OnClick(BlockPaletteView blockPaletteView)
    {
        base.OnClick(blockPaletteView);
        var recorder = AudioRecorder.Instance!;
        // Has to come before the recorder opens, because it sets the serializedDefinition that is
        // read below.
        Lift(blockPaletteView, Delete, onUpgradeClicked: null);
        recorder.OpenAudioRecorder(
            serializedDefinition.compositeBlockAudioBank,
            (_, _) => OnDialogClosed(isBlockSaved: true, blockPaletteView, animate: true),
            ShowIcon,
            serializedDefinition.iconFilePath);
        AnimationHelper.Instance.DoRunAnimationQueue();

        void Delete()
        {
            // The dialog's callback is skipped, since it would sink the entry back as saved while
            // it is being deleted.
            recorder.CloseAudioRecorder(ignoreOnDialogClosedCallback: true, forceClose: false);
            PaletteUtil.DeleteBlockWithAnimation(blockPaletteView, registerUndoEvent: true, null);
        }

        void ShowIcon(string iconPath)
        {
            ChangeIcon(iconPath);
            // The copy shows the entry as it was when lifted, so a new icon needs a new copy, with
            // its delete button again.
            EditedBlock.CreateCloneObject(Delete, onUpgradeClicked: null, blockPaletteView);
        }
    }
}
