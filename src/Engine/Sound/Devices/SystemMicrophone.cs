using SDL;
using static SDL.SDL3;

namespace Engine.Sound.Devices;

/// <summary>The machine's default microphone. It is open only while something is captured and the app runs.</summary>
internal sealed unsafe class SystemMicrophone(SoundSystem sound) : ICaptureDevice
{
    private SDL_AudioStream* stream;

    /// <summary>Of the capture; 0 while there is none.</summary>
    private int frequency;

    public bool Open(int frequency)
    {
        this.frequency = frequency;
        FollowPause();
        return this.frequency > 0;
    }

    /// <summary>
    /// An app that stands still lets go of it. A stream that only pauses would keep the device running, and the system would
    /// show a microphone in use.
    /// </summary>
    public void FollowPause()
    {
        if (sound.IsHeld)
            Release();
        else if (stream == null && frequency > 0)
            Acquire();
    }

    public void Pass(float seconds) => FollowPause();

    public int Read(Span<float> samples)
    {
        fixed (float* first = samples)
            return Math.Max(0, SDL_GetAudioStreamData(stream, (nint)first, samples.Length * sizeof(float))) / sizeof(float);
    }

    public void Close()
    {
        frequency = 0;
        Release();
    }

    /// <summary>SDL has ended its sound, and so the capture.</summary>
    internal void Forget() => stream = null;

    private void Acquire()
    {
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 1, freq = frequency };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_RECORDING, &format, null, 0);
        if (stream == null)
            frequency = 0;
        else
            SDL_ResumeAudioStreamDevice(stream);
    }

    private void Release()
    {
        SDL_DestroyAudioStream(stream);
        stream = null;
    }
}
