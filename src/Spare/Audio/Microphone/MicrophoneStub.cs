using System.Runtime.CompilerServices;
using Kivo.Logger;

namespace Programming;

/// <summary>For a build in which the microphone is disabled: there is no device, and trying to use one is an error.</summary>
public sealed class MicrophoneStub : IMicrophoneProvider
{
    private static readonly ILog Logger = LogManager.GetLogger<MicrophoneStub>();

    public bool IsDevicePresent() => false;

    public bool IsRecording() => false;

    public void GetDeviceCaps(out int minFreq, out int maxFreq)
    {
        Complain();
        minFreq = maxFreq = 0;
    }

    public AudioClip? StartRecording(bool loop, int lengthSec, int frequency)
    {
        Complain();
        return null;
    }

    public void StopRecording() => Complain();

    public int GetPosition()
    {
        Complain();
        return -1;
    }

    private static void Complain([CallerMemberName] string operation = "") => Logger.Error(
        "MicrophoneStub." + operation + " is invoked while the ZIB microphne is disabled. See the ZIB Configuration window on how to enable it.");
}
