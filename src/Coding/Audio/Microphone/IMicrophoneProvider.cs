namespace Programming;

/// <summary>The device behind the microphone controller.</summary>
internal interface IMicrophoneProvider
{
    bool IsDevicePresent();

    bool IsRecording();

    void GetDeviceCaps(out int minFreq, out int maxFreq);

    /// <returns>The clip that the capture fills, the caller's to destroy.</returns>
    AudioClip? StartRecording(bool loop, int lengthSec, int frequency);

    void StopRecording();

    /// <summary>The frame of the clip that is written next.</summary>
    int GetPosition();
}
