namespace Programming;

/// <summary>Makes a block that plays a recording, and opens the recording dialog for it.</summary>
internal sealed class NewSoundBlockSpecial : NewBlockSpecialAction
{
    public override void OnClick(BlockPaletteView blockPaletteView)
    {
        if (EditedBlock.IsPaletteBlockHighlighted)
            return;

        base.OnClick(blockPaletteView);
        var record = CanvasUtility.CreateCompositeSoundBlockDefinition();
        if (Introduce(record) is not { } entry)
            return;

        AudioRecorder.Instance!.OpenAudioRecorder(record.compositeBlockAudioBank, (saved, forced) => Conclude(entry, saved, forced), ShowIcon, record.iconFilePath);
        AnimationHelper.Instance.DoRunAnimationQueue();

        void ShowIcon(string iconPath)
        {
            ChangeIcon(iconPath);
            EditedBlock.CreateCloneObject(onDeleteClicked: null, onUpgradeClicked: null, entry);
        }
    }
}
