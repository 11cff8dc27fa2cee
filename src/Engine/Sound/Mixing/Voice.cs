using Engine.Objects;

namespace Engine.Sound.Mixing;

/// <summary>One playing of a clip. The main thread sets it and asks whether it is over; all else belongs to the thread that mixes.</summary>
internal sealed class Voice(AudioClip clip, float delaySeconds)
{
    /// <summary>How far beyond a position the interpolation reads.</summary>
    private const int Lookahead = 3;

    private long delayFrames = (long)(Math.Max(0, delaySeconds) * SoundSystem.SampleRate);
    private double position;
    private long framesOfEarlierRounds;
    private ClipStream? stream;
    private Ramp gain;
    private float volume;
    private float pitch;
    private bool loops;
    private bool hasBegun;
    private volatile bool isStopped;
    private volatile bool isOver;

    public string Name => clip.Name;

    /// <summary>Held here, so that it plays on when the clip is unloaded.</summary>
    public ClipData Data { get; } = clip.Data;

    public AudioMixerGroup? Group { get; private set; }

    /// <summary>It is heard also while the mix keeps all others silent.</summary>
    public bool IsForeground { get; init; }

    public bool IsOver => isOver;

    private bool IsEnding => isStopped || !clip.IsAlive();

    private double Step => (double)pitch * Data.Frequency / SoundSystem.SampleRate;

    public void Follow(AudioSource source) => (volume, pitch, loops, Group) = (source.Mute ? 0 : source.Volume, source.Pitch, source.Loop, source.OutputGroup);

    /// <summary>It fades out within the next block: cut off, it would click.</summary>
    public void Stop() => isStopped = true;

    /// <summary>Lets time pass unheard.</summary>
    /// <param name="waitsForData">Whether it may hold up the caller to read its file.</param>
    public void Skip(int frames, bool waitsForData)
    {
        if (waitsForData)
            Data.Opened();
        frames -= WaitOut(frames);
        if (IsEnding)
            isOver = true;
        else if (Data.IsOpen && frames > 0)
            MoveTo(position + frames * Step);
    }

    /// <summary>Adds its next frames to a stereo block.</summary>
    /// <inheritdoc cref="Skip"/>
    public void MixInto(Span<float> block, bool waitsForData, bool isForegroundOnly)
    {
        var (isEnding, level) = (IsEnding, isForegroundOnly && !IsForeground ? 0 : volume);
        block = block[(2 * WaitOut(block.Length / 2))..];
        if (!block.IsEmpty && (hasBegun || !isEnding) && HasDataFor(block.Length / 2, waitsForData))
        {
            if (!hasBegun)
                gain.JumpTo(level);
            hasBegun = true;
            Add(block, isEnding ? 0 : level);
        }

        if (isEnding)
            isOver = true;
    }

    private int WaitOut(int frames)
    {
        var waited = (int)Math.Min(delayFrames, frames);
        delayFrames -= waited;
        return waited;
    }

    private bool HasDataFor(int frames, bool waits)
    {
        if (!(waits ? Data.Opened() : Data).IsOpen)
            return false;

        var end = position + frames * Step + Lookahead;
        if (stream is not null || Data.IsStreamed)
            return (stream ??= new ClipStream(Data)).Has(framesOfEarlierRounds + (long)position - 1, framesOfEarlierRounds + (long)end, waits);

        var needed = (int)Math.Min(end, Data.Frames);
        return (waits ? Data.DecodedUpTo(needed) : Data).ReadyFrames >= needed;
    }

    private void Add(Span<float> block, float target)
    {
        var (level, change) = gain.Towards(target, block.Length / 2);
        var (step, at, frames) = (Step, position, Data.Frames);
        var isStereo = Data.Channels > 1;
        for (var i = 0; i < block.Length && at < frames; i += 2)
        {
            var frame = (int)at;
            var fraction = (float)(at - frame);
            var left = Sample(frame, fraction, 0);
            level += change;
            block[i] += level * left;
            block[i + 1] += level * (isStereo ? Sample(frame, fraction, 1) : left);

            at += step;
            if (at >= frames && loops)
                at = InLatestRound(at);
        }

        MoveTo(at);
    }

    private void MoveTo(double at)
    {
        position = loops && Data.Frames > 0 ? InLatestRound(at) : at;
        if (position >= Data.Frames)
            isOver = true;
    }

    private double InLatestRound(double at)
    {
        framesOfEarlierRounds += (long)at / Data.Frames * Data.Frames;
        return at % Data.Frames;
    }

    /// <summary>A Catmull-Rom curve through the four frames around the place.</summary>
    private float Sample(int frame, float t, int channel)
    {
        var b = At(frame, channel);
        if (t == 0)
            return b;

        var (a, c, d) = (At(frame - 1, channel), At(frame + 1, channel), At(frame + 2, channel));
        return b + 0.5f * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
    }

    private float At(int frame, int channel)
    {
        var frames = Data.Frames;
        if (stream is not null)
            return stream.At(framesOfEarlierRounds + (loops ? frame : Math.Clamp(frame, 0, frames - 1)), channel);
        if ((uint)frame >= (uint)frames)
            frame = loops ? (frame + frames) % frames : Math.Clamp(frame, 0, frames - 1);
        return Data.Samples[frame * Data.Channels + channel];
    }
}
