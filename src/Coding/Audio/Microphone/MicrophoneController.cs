/*
 * Switches one microphone between recording for the user and listening for the model. Both modes
 * end in StopCapture, which stops the device and the routines. During a recording, a wish to
 * listen is only kept in shouldListen; EndRecording runs the callback and then carries the wish
 * out. While listening, Sample regularly feeds the model with the spectrum and the newest samples.
 * The controller owns its clips, and Replace destroys the old one.
 */
using System.Collections;
using Kivo.Logger;
using static Programming.MicrophoneModel;

namespace Programming;

internal sealed class MicrophoneController : IMicrophoneController, IDisposable
{
    private const int SpectrumBins = 4096;

    /// <summary>The model counts in whole hertz to the bin, and at this rate a bin has exactly 5.</summary>
    private const int SpectrumRate = 2 * 5 * SpectrumBins;

    private static readonly ILog Logger = LogManager.GetLogger<MicrophoneController>();
    private static readonly Pause SamplingPause = Pause.Seconds(SamplingInterval);

    private readonly Component owner;
    private readonly IMicrophoneProvider microphoneProvider;
    private AudioClip? recordedClip;
    private AudioClip? listeningClip;
    private double recordingStartedTimeStamp;
    private Routine? activeRecordingRoutine;
    private Routine? sampleRoutine;
    private Action? activeRecordingCallback;

    /// <summary>As it was last asked for. While it records, that waits.</summary>
    private bool shouldListen;

    private Spectrum? spectrum;
    private float[] samples = [];
    /// <summary>
    /// The frame up to which SampleVolume has read the listening clip.
    /// </summary>
    private int lastPos;

    /// <param name="owner">Runs its routines.</param>
    public MicrophoneController(Component owner, IMicrophoneProvider microphoneProvider, IMicrophoneModel model)
    {
        this.owner = owner;
        this.microphoneProvider = microphoneProvider;
        Model = model;
        owner.World.Sound.DevicesChanged += OnAudioConfigurationChanged;
    }

    public IMicrophoneModel Model { get; }

    public bool IsRecording { get; private set; }

    /// <summary>
    /// Stays true without a device, so that OnAudioConfigurationChanged can begin the capture once
    /// there is one.
    /// </summary>
    public bool IsListening { get; private set; }

    public float RecordingLength { get; private set; }

    private float SecondsRecorded => (float)(owner.World.Clock.Time - recordingStartedTimeStamp);

    public static AudioClip EmptyClip() => AudioClip.Create("EmptyClip", 3000, 1, DesiredFrequency);

    public void SetRecordingLength(float recordingLength) => RecordingLength = recordingLength > 0 ? recordingLength : SecondsRecorded;

    public void RecordForSeconds(Action? OnRecordingComplete, bool loop)
    {
        // Ends a running recording with its callback, after which listening may be on again; hence
        // Listen(false) comes second. That can clear IsRecording through StopCapture, so the flag
        // is set only after both.
        EndRecording();
        Listen(false);
        IsRecording = true;
        recordingStartedTimeStamp = owner.World.Clock.Time;
        if (microphoneProvider.IsDevicePresent())
            Replace(ref recordedClip, microphoneProvider.StartRecording(loop, RecordUserLength, DesiredFrequency));

        activeRecordingCallback = OnRecordingComplete;
        activeRecordingRoutine = owner.StartRoutine(Record());
    }

    public void StopRecording()
    {
        // Set before the callback runs, so that the callback can read it.
        RecordingLength = SecondsRecorded;
        EndRecording();
    }

    public void ForgetRecordedClip() => Replace(ref recordedClip, EmptyClip());

    public bool TryGetRecordedClip(out AudioClip audioClip)
    {
        var hasClip = recordedClip is { IsCondemned: false };
        audioClip = hasClip ? recordedClip! : EmptyClip();
        return hasClip;
    }

    public void SetListeningState(bool enable)
    {
        shouldListen = enable;
        if (!IsRecording)
            Listen(enable);
    }

    /// <summary>Lets go of the device.</summary>
    public void Dispose()
    {
        owner.World.Sound.DevicesChanged -= OnAudioConfigurationChanged;
        IsListening = false;
        // Unlike EndRecording, this doesn't run the callback of a recording that is cut off, nor
        // start listening again.
        StopCapture();
        Replace(ref recordedClip, null);
    }

    private void Listen(bool enable)
    {
        if (enable == IsListening)
            return;

        IsListening = enable;
        Logger.Debug("Microphone enable listening: " + enable);
        StopCapture();
        if (!enable || !microphoneProvider.IsDevicePresent())
            return;

        listeningClip = microphoneProvider.StartRecording(loop: true, RecordListeningLength, DesiredFrequency);
        lastPos = 0;
        if (microphoneProvider.IsRecording())
            sampleRoutine = owner.StartRoutine(Sample());
    }

    private IEnumerator Record()
    {
        yield return Pause.Seconds(RecordUserLength);
        // Cleared so that StopCapture doesn't stop the very routine that is calling it.
        activeRecordingRoutine = null;
        EndRecording();
    }

    private void EndRecording()
    {
        if (!IsRecording)
            return;

        StopCapture();
        // The field is emptied before the call, so that the callback runs once and may itself
        // start a recording with a callback of its own. IsRecording is then true again, and the
        // last step only keeps the wish to listen.
        var completion = activeRecordingCallback;
        activeRecordingCallback = null;
        completion?.Invoke();
        SetListeningState(shouldListen);
    }

    /// <summary>
    /// Leaves IsListening to its callers and doesn't touch recordedClip. The device stops before
    /// the listening clip that it fills is destroyed.
    /// </summary>
    private void StopCapture()
    {
        IsRecording = false;
        if (microphoneProvider.IsDevicePresent())
            microphoneProvider.StopRecording();
        Replace(ref listeningClip, null);
        owner.StopRoutine(activeRecordingRoutine);
        owner.StopRoutine(sampleRoutine);
        activeRecordingRoutine = sampleRoutine = null;
    }

    private IEnumerator Sample()
    {
        while (true)
        {
            // Stands at the top, so that a pass that is skipped below waits too instead of
            // spinning.
            yield return SamplingPause;
            if (!microphoneProvider.IsDevicePresent() || !listeningClip.IsAlive())
                continue;

            var position = microphoneProvider.GetPosition();
            SamplePitch(listeningClip, position);
            SampleVolume(listeningClip, position);
        }
    }

    private void SamplePitch(AudioClip capture, int position)
    {
        spectrum ??= new Spectrum(SpectrumBins, SpectrumRate);
        spectrum.Measure(capture, position);
        Model.AddSpectrum(spectrum.Bins, spectrum.SampleRate);
    }

    /// <summary>Of what has come since the last time.</summary>
    private void SampleVolume(AudioClip capture, int position)
    {
        if (samples.Length != capture.Frequency)
            samples = new float[capture.Frequency];

        // The capture starts over at the clip's end. With 48000 frames, going from 47000 to 500
        // gives 500 - 47000 + 48000 = 1500 new ones, and the start passed on is -1000. When more
        // came than the buffer holds, only the newest are read.
        var count = Math.Clamp(position - lastPos + (position < lastPos ? capture.Frames : 0), 0, samples.Length);
        capture.GetData(samples.AsSpan(0, count), position - count);
        Model.AddSamples(samples, count);
        lastPos = position;
    }

    private void OnAudioConfigurationChanged()
    {
        if (!IsListening)
            return;

        // Off and on again, because Listen ignores a state that it already has.
        Listen(false);
        Listen(true);
    }

    private void Replace(ref AudioClip? clip, AudioClip? next)
    {
        owner.World.Destroy(clip);
        clip = next;
    }
}
