namespace Programming;

/// <summary>The microphone either listens, which keeps its model up to date, or records, or rests.</summary>
public interface IMicrophoneController
{
    IMicrophoneModel Model { get; }

    bool IsRecording { get; }

    /// <summary>How many seconds of the recorded clip count.</summary>
    float RecordingLength { get; }

    /// <param name="recordingLength">What isn't above 0 stands for the time since the recording started.</param>
    void SetRecordingLength(float recordingLength);

    /// <summary>Records 6 seconds, also without a device. Afterwards it listens if it did before.</summary>
    /// <param name="OnRecordingComplete">Runs once, also when the recording is stopped early.</param>
    void RecordForSeconds(Action? OnRecordingComplete, bool loop);

    /// <summary>The clip stays, with silence after what was captured.</summary>
    void StopRecording();

    /// <summary>Puts an empty clip in the place of the recorded one.</summary>
    void ForgetRecordedClip();

    /// <param name="audioClip">The recorded clip, which fills while it records; a new empty one when there is none.</param>
    bool TryGetRecordedClip(out AudioClip audioClip);

    void SetListeningState(bool enable);
}
