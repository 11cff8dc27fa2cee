using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Objects;
using SDL;
using static SDL.SDL3;

namespace Engine.Sound.Devices;

/// <summary>
/// Joins a world to the machine's default loudspeaker and microphone, as far as there are any, and follows them as they
/// come and go. A sound server that restarts is found again.
/// </summary>
public sealed unsafe class SoundCard : IDisposable
{
    private const float SecondsBetweenLooks = 1;
    private const int LeastLooksBeforeRestart = 3;
    private const int MostLooksBeforeRestart = 60;
    private const string PulseAudio = "pulseaudio";
    private const string PipeWire = "pipewire";
    private const string KernelDevices = "/dev/snd";

    /// <summary>Longer than the buffer of any loudspeaker. In real time, as its thread lives in that even where the world is stepped.</summary>
    private static readonly TimeSpan LongestSilence = TimeSpan.FromSeconds(3);

    private readonly World world;
    private readonly SoundSystem sound;
    private readonly SystemMicrophone microphone;
    private readonly float[] block = new float[512 * SoundSystem.Channels];
    private readonly string? driver;
    private GCHandle self;
    private SDL_AudioStream* output;
    private PulseAudioWatch? watch;
    private (int Outputs, int Inputs) devices;
    private float sinceLastLook;
    private int looksWithoutLoudspeaker;
    private int looksBeforeRestart = LeastLooksBeforeRestart;

    /// <summary>When the loudspeaker has last asked for sound, as a timestamp of the stopwatch.</summary>
    private long lastFed;

    public SoundCard(World world)
    {
        this.world = world;
        sound = world.Sound;
        microphone = new SystemMicrophone(sound);

        // About 12 ms: a sound follows a tap at once, and the machine still has time for other things.
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "512"u8);
        // Without a window nobody would read the event that Ctrl+C is turned into.
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1"u8);
        // On a machine without a card, trying the kernel's driver fills the terminal with complaints. A sound server may still be there.
        if (OperatingSystem.IsLinux() && !KernelKnowsACard)
            SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, $"{PipeWire},{PulseAudio}", SDL_HintPriority.SDL_HINT_DEFAULT);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            return;

        driver = SDL_GetCurrentAudioDriver();
        self = GCHandle.Alloc(this);
        sound.Card = this;
        devices = ListDevices();
        FollowDevices();
    }

    /// <summary>Whether the mix goes to a loudspeaker.</summary>
    public bool IsPlaying => output != null;

    private bool IsSilent => output != null && Stopwatch.GetElapsedTime(Volatile.Read(ref lastFed)) > LongestSilence;

    /// <summary>The folder alone proves nothing: the sequencer and the timer lie there without any card.</summary>
    private static bool KernelKnowsACard =>
        Directory.Exists(KernelDevices) && Directory.EnumerateFileSystemEntries(KernelDevices, "controlC*", new EnumerationOptions()).Any();

    public void Dispose()
    {
        if (sound.Card != this)
            return;

        sound.Card = null;
        LetGo();
        self.Free();
    }

    internal void FollowPause() => microphone.FollowPause();

    internal void LookForDevices(float seconds)
    {
        if ((sinceLastLook += seconds) < SecondsBetweenLooks)
            return;

        sinceLastLook = 0;
        FollowServer(hasNews: ListDevices() != devices);
        var found = ListDevices();
        if (found == devices)
            return;

        var hadMicrophone = sound.Microphone.IsPresent;
        devices = found;
        FollowDevices();
        if (hadMicrophone == sound.Microphone.IsPresent)
            sound.RaiseDevicesChanged();
    }

    /// <summary>For each kind a number that changes with its devices; 0 for none.</summary>
    private static (int Outputs, int Inputs) ListDevices()
    {
        int count;
        var outputs = Fingerprint(SDL_GetAudioPlaybackDevices(&count), &count);
        return (outputs, Fingerprint(SDL_GetAudioRecordingDevices(&count), &count));
    }

    /// <summary>The default one can still be asked for its name when it is lost.</summary>
    private static bool HasLoudspeaker()
    {
        var name = SDL_GetAudioDeviceName(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK);
        using var ids = SDL_GetAudioPlaybackDevices();
        for (var i = 0; i < ids?.Count; i++)
        {
            if (SDL_GetAudioDeviceName(ids[i]) == name)
                return true;
        }

        return false;
    }

    private static int Fingerprint(SDL_AudioDeviceID* ids, int* count)
    {
        var sum = 0;
        for (var i = 0; ids != null && i < *count; i++)
            sum += (int)ids[i];
        SDL_free((nint)ids);
        return sum;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void OnHungry(nint card, SDL_AudioStream* stream, int bytesWanted, int bytesInAll) =>
        ((SoundCard)GCHandle.FromIntPtr(card).Target!).Feed(stream, bytesWanted);

    /// <summary>
    /// When a sound server goes, PulseAudio's loudspeaker is missing among the devices, and PipeWire's just asks for no more
    /// sound. Neither comes back without a new start, which only the thread that reads the window's events may make.
    /// PulseAudio's too may only fall silent, when its thread sleeps through the server's end. But it also does while another user
    /// is at the machine, and to close it then would take until they leave.
    /// </summary>
    /// <param name="hasNews">
    /// Whether devices have come or gone. PipeWire tells of a loudspeaker that is plugged in, but plays on it only after a new start.
    /// </param>
    private void FollowServer(bool hasNews)
    {
        if (driver is not (PulseAudio or PipeWire))
            return;

        var isGone = !HasLoudspeaker() || (watch is not { IsServerRunning: true } && IsSilent);
        looksWithoutLoudspeaker = isGone ? looksWithoutLoudspeaker + 1 : 0;
        if (!isGone || hasNews)
            looksBeforeRestart = LeastLooksBeforeRestart;
        if (looksWithoutLoudspeaker < looksBeforeRestart)
            return;

        // A machine may have no loudspeaker at all, and each new start holds up a frame.
        looksWithoutLoudspeaker = 0;
        looksBeforeRestart = Math.Min(2 * looksBeforeRestart, MostLooksBeforeRestart);
        LetGo();
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, driver);
        SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    /// <summary>
    /// The sound system closes its streams itself. To close one before would wait for the stream's thread, which may sleep
    /// for ever when its server has gone: only the end of the whole system is sure to wake it.
    /// </summary>
    private void LetGo()
    {
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        output = null;
        watch?.Dispose();
        watch = null;
        devices = default;
        microphone.Forget();
        if (sound.Microphone.Device == microphone)
            sound.Microphone.Device = null;
    }

    private void FollowDevices()
    {
        if (output == null && devices.Outputs != 0)
            OpenOutput();
        sound.Microphone.Device = devices.Inputs != 0 ? microphone : null;
    }

    private void OpenOutput()
    {
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = SoundSystem.Channels, freq = SoundSystem.SampleRate };
        output = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &OnHungry, GCHandle.ToIntPtr(self));
        if (output == null)
            return;

        Volatile.Write(ref lastFed, Stopwatch.GetTimestamp());
        SDL_ResumeAudioStreamDevice(output);
        if (driver == PulseAudio)
            watch = new PulseAudioWatch();
    }

    /// <summary>On the device's thread, which no exception may reach.</summary>
    private void Feed(SDL_AudioStream* stream, int bytesWanted)
    {
        Volatile.Write(ref lastFed, Stopwatch.GetTimestamp());
        try
        {
            for (var bytes = block.Length * sizeof(float); bytesWanted > 0; bytesWanted -= bytes)
            {
                if (sound.IsHeld)
                    Array.Clear(block);
                else
                    sound.Mix.Render(block);
                fixed (float* first = block)
                    SDL_PutAudioStreamData(stream, (nint)first, bytes);
            }
        }
        catch (Exception error)
        {
            world.Log.Write(error);
        }
    }
}
