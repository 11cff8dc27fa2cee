using System.Collections;
using System.Numerics;
using Tutorial;

namespace Halix;

/// <summary>Has the sound that the child recorded last snapped behind a block. A tap on it opens the recorder, which the hand has closed again.</summary>
public sealed class AudioBlockDragAndConnectStep : ModelBlockDragAndConnectStep
{
    private bool audioRecorderOpen;

    public override void TearDown()
    {
        base.TearDown();
        ZIBHub.AudioRecordingEventHandler.onAudioRecordingDialogOpened -= OnAudioRecorderOpened;
        ZIBHub.AudioRecordingEventHandler.onAudioRecordingDialogClosed -= OnAudioRecorderClosed;
        Canvas.SetAllowDeletionOfCompositeBlockDefinitions(true);
        ConnectionPanel?.SetInputEnabled(true);
    }

    protected override void Setup()
    {
        if (!AudioCreationStep.HasMicrophone)
        {
            Skip(AudioCreationStep.NoMicrophone);
            return;
        }

        audioRecorderOpen = false;
        base.Setup();
        ZIBHub.AudioRecordingEventHandler.onAudioRecordingDialogOpened += OnAudioRecorderOpened;
        ZIBHub.AudioRecordingEventHandler.onAudioRecordingDialogClosed += OnAudioRecorderClosed;
        Canvas.SetAllowDeletionOfCompositeBlockDefinitions(false);
        ConnectionPanel?.SetInputEnabled(false);
    }

    protected override void LoadPaletteFromAction() => ZIBHub.PaletteLoadingController.LoadSoundBlockPalette();

    protected override bool CanRunTutorialStep() => !audioRecorderOpen;

    private void OnAudioRecorderOpened(IReadOnlyDictionary<string, Rect> keys)
    {
        audioRecorderOpen = true;
        Controller.StartTutorialAnimationRoutine(DoOnAudioRecorderOpened());
    }

    private IEnumerator DoOnAudioRecorderOpened()
    {
        yield return null;
        Panel.BlockPalette(null);
        Panel.SetAudioRecorderConfirmBlockerEnabled(true);
        AudioCreationStep.PointAtKey(Hand, AudioCreationStep.CloseKey);
    }

    private void OnAudioRecorderClosed()
    {
        Panel.SetAudioRecorderConfirmBlockerEnabled(false);
        Hand.HideTutorialHand();
        Controller.StartTutorialAnimationRoutine(WaitForTutorialContinuation());
    }

    /// <summary>The block was lifted out of the palette for the dialog, and sinks back.</summary>
    private IEnumerator WaitForTutorialContinuation()
    {
        var entry = TutorialUtility.FindBlockRectTransformInPalette(SourceBlockTypeName);
        yield return Pause.Until(() => !entry.IsAlive() || entry.LocalScale == Vector3.One);
        audioRecorderOpen = false;
        yield return ShowTutorialHand();
    }
}
