/*
 * Passes the calls of the microphone controller on to the engine's microphone, and puts an empty
 * clip in the place of a missing one, so that the controller gets a clip even when no capture
 * starts.
 */
namespace Programming;

/// <summary>The world's microphone, which is the machine's default one.</summary>
internal sealed class EngineMicrophoneProvider(Microphone microphone) : IMicrophoneProvider
{
    public bool IsDevicePresent() => microphone.IsPresent;

    public bool IsRecording() => microphone.IsRecording;

    public void GetDeviceCaps(out int minFreq, out int maxFreq) => (minFreq, maxFreq) = (Microphone.LowestFrequency, Microphone.HighestFrequency);

    public AudioClip StartRecording(bool loop, int lengthSec, int frequency) => microphone.Start(loop, lengthSec, frequency) ?? MicrophoneController.EmptyClip();

    public void StopRecording() => microphone.Stop();

    public int GetPosition() => microphone.Position;
}
