/*
 * Takes a sound from the microphone into the bank, plays it and writes it to disk. A recording
 * starts in OnRecordClicked, waits in WaitForSliders until the whole waveform is uncovered, and
 * ends in OnRecordingComplete, which stores, shows and saves it. A stop by the user takes that
 * same way out. newClip belongs to the dialog while the microphone fills it and becomes
 * currentClip in Store. CurrentState tells the shared stop method whether a recording or a
 * playback is to end.
 */
using System.Collections;
using Kivo.Logger;
using Programming.Persistence;

namespace Programming;

/// <summary>Recording, playing and saving. What the bank holds stays as it is until a new recording is there to take its place.</summary>
public sealed partial class AudioRecordingDialog
{
    private static readonly ILog Logger = LogManager.GetLogger<AudioRecordingDialog>();

    private CustomAudioBank targetAudioBank = null!;

    /// <summary>All that the bank's recording holds, uncropped.</summary>
    private AudioClip? currentClip;

    /// <summary>What the microphone is filling.</summary>
    private AudioClip? newClip;

    private AudioJob? currentlyPlayingJob;
    /// <summary>
    /// Kept so that closing during the slide can stop it before the microphone starts.
    /// </summary>
    private Routine? waitForSliders;
    private bool recordingUserInterrupted;
    /// <summary>
    /// Stays set once a recording has been stored, and is handed to the closing callback.
    /// </summary>
    private bool somethingRecorded;

    /// <summary>Whether it is recording without a microphone.</summary>
    public bool HearsNothing => CurrentState == DialogState.Recording && newClip is null;

    private static IMicrophoneController Microphone => MicrophoneManager.Instance!;

    private int CurrentSelectedClip => targetAudioBank.DefaultSoundIndex;

    /// <summary>
    /// Looked up at each use, since Store changes what the bank holds; callers have to allow for
    /// none.
    /// </summary>
    private SerializedAudioClip? Record => targetAudioBank.GetAudioInfo(CurrentSelectedClip);

    private DialogState RestingState => currentClip is null ? DialogState.NoSound : DialogState.Stopped;

    private void ShowStoredSound()
    {
        // Goes first: the texture and the slider range must exist before the stored crop and clip
        // are shown.
        SetUpWaveform();
        if (Record is { } record)
        {
            /// <summary>
            /// SetUpButtons subscribes to the filter buttons later, so this choice reaches neither
            /// Save nor the bar's pitch. OnPlayClicked sets the pitch.
            /// </summary>
            filterButtons.SelectFilter(record.FilterName);
            Microphone.SetRecordingLength(record.ClipEndTime);
            Keep(record.ClipBeginTime, record.ClipEndTime);
        }

        ShowKeptPart();
        currentClip = targetAudioBank.GetRawAudioClip(CurrentSelectedClip);
        DrawWaveform.DrawWaveformToTexture(currentClip);
    }

    private void OnRecordClicked()
    {
        StopAnimations();
        // Set before the sliders move, so that Crop ignores their arrival.
        UpdateUIStates(DialogState.SlidersIsAnimating);
        MoveSliders(0, Seconds, doAnimate: true);
        waitForSliders = StartRoutine(WaitForSliders());
    }

    private IEnumerator WaitForSliders()
    {
        while (LeftSlider.IsAnimating || RightSlider.IsAnimating)
            yield return null;

        UpdateUIStates(DialogState.Recording);
        recordingUserInterrupted = false;
        Microphone.RecordForSeconds(OnRecordingComplete, loop: false);
        // Asked for after RecordForSeconds, because it depends on a device already capturing. With
        // none, the drawing leaves the old waveform in place, while the bar still runs.
        newClip = TakeMicrophoneClip();
        DrawWaveform.StartRecordingRendering(newClip);
        ProgressBar.StartAnimation(usePitch: false, 0, Seconds);
        Started.Value?.Invoke();
    }

    /// <summary>None unless a device really captures: the clip would be an old one, or stay silent.</summary>
    private AudioClip? TakeMicrophoneClip() => World.Sound.Microphone.IsRecording && Microphone.TryGetRecordedClip(out var clip) ? clip : null;

    private void OnRecordingComplete()
    {
        // The microphone may finish after the dialog has been destroyed.
        if (!this.IsAlive())
            return;

        Microphone.SetRecordingLength(-1);
        ProgressBar.StopAnimation();
        // With nothing captured, the earlier sound and its crop remain, and the sliders go back to
        // them below.
        if (newClip is not null)
            Store(newClip, MathF.Min(Microphone.RecordingLength, Seconds));
        // currentClip owns the recording from here on. If both fields held it, LetGo would destroy
        // it twice.
        newClip = null;

        // Has to follow Store: a first recording makes currentClip non-null and so turns NoSound
        // into Stopped.
        UpdateUIStates(RestingState);
        MoveSliders(keptBegin, keptEnd, doAnimate: !IsClosed);
        Save();
        Stopped.Value?.Invoke(recordingUserInterrupted);
    }

    private void Store(AudioClip recorded, float length)
    {
        targetAudioBank.StoreAudioClip(CurrentSelectedClip, recorded, 0, length, GetActiveFilter());
        // The bank has the new clip by now, so the old one can go. It must go before the field is
        // overwritten, or the new recording would be destroyed in its place.
        World.Destroy(currentClip);
        currentClip = recorded;
        somethingRecorded = true;
        // Comes after the bank has stored the clip, so that the times go into the record it now
        // returns. A recording of 2 seconds is kept from 0 to 2.
        Keep(0, length);
    }

    private void OnPlayClicked()
    {
        // The bar needs the current pitch before it starts, or it would run at another speed than
        // the sound.
        ProgressBar.OnFilterSelected(GetActiveFilter());
        StopAnimations();
        currentlyPlayingJob = AudioPlaybackEngine.Instance!.PlayAudioClip(new AudioPlaybackOptions
        {
            audioClip = targetAudioBank.GetAudioClip(CurrentSelectedClip),
            isOfProgram = false,
            filterChannel = 0,
            useResourceScope = true,
            serializedAudioClip = Record,
            OnDonePlayingSounds = () => StopPlayBackAndRecording(updateUI: true),
        });
        ProgressBar.StartAnimation(usePitch: true, LeftSlider.Value, RightSlider.Value);
        UpdateUIStates(DialogState.Playing);
    }

    private void StopPlayBackAndRecording(bool updateUI)
    {
        if (CurrentState == DialogState.Recording)
        {
            // Set before the stop, as OnRecordingComplete passes it on to the listeners. That
            // method also saves and updates the buttons, hence the early return.
            recordingUserInterrupted = true;
            Microphone.StopRecording();
            return;
        }

        StopRoutine(waitForSliders);
        StopPlayback();
        ProgressBar.StopAnimation();
        Save();
        if (updateUI)
            UpdateUIStates(RestingState);
    }

    private void StopPlayback()
    {
        // The done callback would otherwise call StopPlayBackAndRecording again.
        currentlyPlayingJob?.StopPlayback(cancelDoneCallback: true);
        currentlyPlayingJob = null;
    }

    private void OnFilterSelected(string name)
    {
        // A playing sound changes its voice at once. The choice is then saved when the playback
        // ends, and right away only in the Stopped state.
        if (currentlyPlayingJob is { AudioSourceHasBeenDisposed: false } job)
            AudioPlaybackEngine.Instance!.SetUserRecordedSoundFilter(job.AudioSource, name);
        if (CurrentState == DialogState.Stopped)
            Save();
    }

    /// <summary>The record has its samples and its crop already. A full disk must keep nobody in the dialog.</summary>
    private void Save()
    {
        if (currentClip is null || Record is not { } record)
            return;

        // The filter is copied into the record here, before either write.
        record.FilterName = GetActiveFilter();
        SaveBlock();
        try
        {
            targetAudioBank.SaveAudioFiles();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Logger.Error("The recording couldn't be saved", error);
            ZIBInterface.Instance?.SendMessageToClient(MessageType.GenericError, "The recording couldn't be saved: " + error.Message);
        }
    }

    /// <summary>It goes first: if the app were cut off in between, the samples would belong to nobody.</summary>
    private static void SaveBlock()
    {
        // A bank given by the caller can be in use with no project open.
        if (CanvasHandler.Instance.CurrentProject is not { } project)
            return;

        // A template takes no recording, but the copy does that a save makes of it.
        if (project.SaveLocation.SaveStrategy == SaveStrategy.SaveInNewFolder)
            project.MarkChanged();
        if (project.HasUnsavedWork)
            project.SaveProject(generateThumbnail: false, onComplete: null, forceSave: false);
    }
}
