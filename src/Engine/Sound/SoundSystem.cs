using Engine.Objects;
using Engine.Sound.Devices;
using Engine.Sound.Mixing;

namespace Engine.Sound;

/// <summary>
/// All that a world plays and hears. A <see cref="SoundCard"/> takes the mix on a thread of its own; without one the mix
/// runs on the world's clock, and sounds take their time all the same.
/// </summary>
public sealed class SoundSystem
{
    public const int SampleRate = 44_100;
    public const int Channels = 2;

    private readonly World world;
    private readonly bool isStepped;
    private readonly HashSet<string> reported = [];
    private float[]? heard;
    private double framesDue;

    internal SoundSystem(World world)
    {
        this.world = world;
        isStepped = world.Clock.Source is Clocks.SteppedClockSource;
        Mix = new Mix { WaitsForData = isStepped };
        Mix.Failed += Report;
    }

    /// <summary>While no sound card plays it: each frame, what would have been heard since the last, left and right in turn.</summary>
    public event Action<ReadOnlySpan<float>>? Heard;

    /// <summary>A loudspeaker or a microphone has come or gone.</summary>
    public event Action? DevicesChanged;

    public Microphone Microphone => field ??= new Microphone(this);

    internal Mix Mix { get; }

    internal SoundCard? Card { get; set; }

    /// <summary>Sounds stand still with their world.</summary>
    internal bool IsHeld => world.IsPaused && !world.RunsWhilePaused;

    /// <summary>Decodes packaged clips off the main thread, one after the other, so that they later begin at once.</summary>
    /// <param name="longestSeconds">Longer ones take no memory until they are first played, and then begin a few milliseconds late.</param>
    public void Preload(IEnumerable<AudioClip> clips, double longestSeconds = double.PositiveInfinity)
    {
        if (isStepped)
            return;

        var all = clips.Select(clip => clip.Data).ToList();
        Task.Run(() => all.FindAll(data => data.Opened().Frames <= longestSeconds * data.Frequency).ForEach(data => data.Prepare()));
    }

    internal void Start(Voice voice)
    {
        if (!isStepped)
            voice.Data.PrepareInBackground();
        Mix.Start(voice);
    }

    internal void RaiseDevicesChanged() => world.Run(DevicesChanged);

    internal void RunFrame()
    {
        var seconds = world.Clock.UnscaledDelta;
        Card?.LookForDevices(seconds);
        Microphone.Capture(seconds);
        if (Card is not { IsPlaying: true })
            MixOnTheClock(seconds);
    }

    private void MixOnTheClock(float seconds)
    {
        framesDue += Math.Min(seconds, 1.0) * SampleRate;
        var frames = (int)Math.Round(framesDue);
        framesDue -= frames;
        if (Heard is null)
        {
            Mix.Skip(frames);
            return;
        }

        var output = (heard ??= new float[(SampleRate + 1) * Channels]).AsSpan(0, frames * Channels);
        Mix.Render(output);
        Heard(output);
    }

    private void Report(Voice voice)
    {
        if (reported.Add(voice.Name))
            world.Log.Error($"The sound '{voice.Name}' can't be played. {voice.Data.Error}");
    }
}
