using System.Collections;
using Pivra;
using Programming;
using Tutorial;

namespace Halix;

/// <summary>Has a sound recorded: the button in the palette, the key that records, and the one that closes.</summary>
public sealed class AudioCreationStep : TutorialStep
{
    public const string RecordKey = "Record";
    public const string CloseKey = "Close";

    public const string NoMicrophone = "there is no microphone.";

    private bool hasRecorded;
    private bool completed;

    public override bool CoversPalette => true;

    internal static bool HasMicrophone => App.World.Sound.Microphone.IsPresent;

    private static AudioRecordingEventHandler Recorder => ZIBHub.AudioRecordingEventHandler;

    public override void TearDown()
    {
        Recorder.onAudioRecordingDialogOpened -= OnAudioRecorderOpened;
        Recorder.onAudioRecordingDialogClosed -= OnAudioRecorderClosed;
        Recorder.onAudioRecordingDialogStartsRecording -= OnAudioRecorderStartsRecording;
        Recorder.onAudioRecordingDialogStopsRecording -= OnAudioRecorderStopsRecording;
        ZIBHub.Instance?.CloseAudioRecorderDialog();
        LiftBlockers();
    }

    internal static void PointAtKey(TutorialHand hand, string key) =>
        hand.ShowHandPressOn(AudioRecorder.Instance?.ActiveAudioRecorderDialog?.FindKey(key), TutorialHand.HandRotationFromLeft);

    protected override void Setup()
    {
        if (!HasMicrophone)
        {
            Skip(NoMicrophone);
            return;
        }

        ZIBHub.PaletteLoadingController.LoadSoundBlockPalette();
        Tracked.ClearPaletteBlocks();
        Recorder.onAudioRecordingDialogOpened += OnAudioRecorderOpened;
        Recorder.onAudioRecordingDialogClosed += OnAudioRecorderClosed;
        Recorder.onAudioRecordingDialogStartsRecording += OnAudioRecorderStartsRecording;
        Recorder.onAudioRecordingDialogStopsRecording += OnAudioRecorderStopsRecording;
        Controller.StartTutorialAnimationRoutine(DoShowTutorialHandOnCreateAudioBlock());
    }

    protected override bool CheckStepCompleted() => CompleteIf(completed);

    private IEnumerator DoShowTutorialHandOnCreateAudioBlock()
    {
        yield return Pause.EndOfFrame;
        Panel.BlockPaletteExcept(TutorialUtility.FindCreateSoundBlockPaletteButton());
        Hand.ShowHandPressOnCreateAudioBlock();
    }

    private void OnAudioRecorderOpened(IReadOnlyDictionary<string, Rect> keys)
    {
        Panel.BlockPalette(TutorialUtility.GetNewestCreatedBlock());
        Panel.SetAudioRecorderBlockerEnabled(true);
        PointAtKey(Hand, RecordKey);
    }

    private void OnAudioRecorderStartsRecording()
    {
        LiftBlockers();
        Panel.SetCanvasUIBlockerEnabled(true);
        Hand.HideTutorialHand();
    }

    private void OnAudioRecorderStopsRecording(bool byUser)
    {
        hasRecorded = true;
        LiftBlockers();
        Panel.SetAudioRecorderConfirmBlockerEnabled(true);
        PointAtKey(Hand, CloseKey);
    }

    private void OnAudioRecorderClosed()
    {
        LiftBlockers();
        Hand.HideTutorialHand();
        completed = hasRecorded;
        if (!completed)
            Controller.StartTutorialAnimationRoutine(DoShowTutorialHandOnCreateAudioBlock());
    }

    private void LiftBlockers()
    {
        Panel.SetAudioRecorderBlockerEnabled(false);
        Panel.SetAudioRecorderConfirmBlockerEnabled(false);
        Panel.SetCanvasUIBlockerEnabled(false);
    }
}
