using SDL;
using static SDL.SDL3;

namespace Engine.Sound.Devices;

/// <summary>The machine's default microphone. It is open only while something is captured.</summary>
internal sealed unsafe class SystemMicrophone(SoundSystem sound) : ICaptureDevice
{
    private SDL_AudioStream* stream;

    public bool Open(int frequency)
    {
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 1, freq = frequency };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_RECORDING, &format, null, 0);
        FollowPause();
        return stream != null;
    }

    /// <summary>An app that stands still doesn't listen.</summary>
    public void FollowPause()
    {
        if (stream == null)
            return;
        if (sound.IsHeld)
            SDL_PauseAudioStreamDevice(stream);
        else
            SDL_ResumeAudioStreamDevice(stream);
    }

    public void Pass(float seconds) => FollowPause();

    public int Read(Span<float> samples)
    {
        fixed (float* first = samples)
            return Math.Max(0, SDL_GetAudioStreamData(stream, (nint)first, samples.Length * sizeof(float))) / sizeof(float);
    }

    public void Close()
    {
        SDL_DestroyAudioStream(stream);
        stream = null;
    }
}
