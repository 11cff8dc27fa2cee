using System.Collections.Concurrent;
using NAudio.Effects;
using NAudio.Wave;

namespace Engine.Sound.Mixing;

/// <summary>
/// Sums all voices through their groups. Only groups that sound take any time. One thread at a time renders, and it
/// never waits for the main one.
/// </summary>
internal sealed class Mix
{
    public const int BlockFrames = 256;

    public static readonly WaveFormat Format = WaveFormat.CreateIeeeFloatWaveFormat(SoundSystem.SampleRate, SoundSystem.Channels);

    private readonly ConcurrentQueue<Voice> started = new();
    private readonly List<Voice> voices = [];
    private readonly List<Bus> awake = [];
    private LimiterEffect? limiter;
    private int framesInLimiter;

    /// <summary>A voice whose file couldn't be read has ended. Raised on the thread that mixes.</summary>
    public event Action<Voice>? Failed;

    /// <summary>Whether a voice may hold up the mix to read its file, instead of beginning later.</summary>
    public bool WaitsForData { get; init; }

    /// <summary>All other voices take their time unheard.</summary>
    public bool IsForegroundOnly { get; set; }

    public bool IsSilent => voices.Count == 0 && awake.Count == 0 && framesInLimiter <= 0 && started.IsEmpty;

    public void Start(Voice voice) => started.Enqueue(voice);

    /// <summary>Fills a stereo span with what is heard next.</summary>
    public void Render(Span<float> output)
    {
        output.Clear();
        while (!output.IsEmpty && !IsSilent)
        {
            // Blocks of equal length: a last one of a few frames would be too short to fade in.
            var frames = output.Length / 2;
            var block = output[..(2 * (frames / ((frames + BlockFrames - 1) / BlockFrames)))];
            RenderBlock(block);
            output = output[block.Length..];
        }
    }

    /// <summary>Lets time pass where nobody listens.</summary>
    public void Skip(int frames)
    {
        TakeStarted();
        foreach (var voice in voices)
            voice.Skip(frames, WaitsForData);
        DropEnded();
    }

    private void RenderBlock(Span<float> block)
    {
        TakeStarted();
        var isSounding = voices.Count > 0 || awake.Count > 0;
        foreach (var voice in voices)
            voice.MixInto(InputOf(voice.Group, block), WaitsForData, IsForegroundOnly);
        DropEnded();
        RunBuses(block);

        limiter ??= MakeLimiter();
        limiter.Process(block);
        framesInLimiter = isSounding ? limiter.LatencySamples + 1 : framesInLimiter - block.Length / 2;
    }

    private static LimiterEffect MakeLimiter()
    {
        var made = new LimiterEffect { CeilingDb = -0.3f, LookaheadMs = 2, ReleaseMs = 80, TruePeak = false };
        made.Configure(Format);
        return made;
    }

    private void TakeStarted()
    {
        while (started.TryDequeue(out var voice))
            voices.Add(voice);
    }

    private void DropEnded()
    {
        for (var i = voices.Count - 1; i >= 0; i--)
        {
            if (!voices[i].IsOver)
                continue;
            if (voices[i].Data.Error is not null)
                Failed?.Invoke(voices[i]);
            voices.RemoveAt(i);
        }
    }

    private Span<float> InputOf(AudioMixerGroup? group, Span<float> block)
    {
        if (group is null)
            return block;
        if (!group.Bus.IsAwake)
            awake.Add(group.Bus);
        return group.Bus.Input(block.Length);
    }

    /// <summary>The deepest first, so that each has all its input when its turn comes.</summary>
    private void RunBuses(Span<float> block)
    {
        var deepest = -1;
        foreach (var bus in awake)
            deepest = Math.Max(deepest, bus.Group.Depth);

        for (var depth = deepest; depth >= 0; depth--)
        {
            for (var i = 0; i < awake.Count; i++)
            {
                if (awake[i].Group.Depth == depth)
                    awake[i].RunInto(InputOf(awake[i].Group.Output, block));
            }
        }

        awake.RemoveAll(static bus => !bus.IsAwake);
    }
}
