using Engine.Sound.Decoding;

namespace Engine.Sound.Mixing;

/// <summary>
/// A long clip as one voice needs it: decoded a little ahead, into a ring that forgets what has been played. The clip
/// follows itself without end, and frames are counted through all its rounds.
/// </summary>
internal sealed class ClipStream(ClipData clip)
{
    /// <summary>A second and a half. It is filled up when half of that is left.</summary>
    private const int RingFrames = 1 << 16;

    private const int FramesAtATime = 4096;

    private readonly float[] ring = new float[RingFrames * clip.Channels];
    private SoundFile? file;
    private Task? decoding;
    private long decoded;

    public float At(long frame, int channel) => ring[(int)(frame & (RingFrames - 1)) * clip.Channels + channel];

    /// <summary>Whether the frames between those two are at hand. None before the first will be asked for again.</summary>
    /// <param name="waits">Whether it decodes them at once, instead of on another thread.</param>
    public bool Has(long first, long end, bool waits)
    {
        if (waits)
            Decode(first, end);
        else if (Volatile.Read(ref decoded) < first + RingFrames / 2 && decoding is not { IsCompleted: false })
            decoding = DecodeAside(first);
        return Volatile.Read(ref decoded) >= end;
    }

    private Task DecodeAside(long first) => Task.Run(() => Decode(first, first + RingFrames - FramesAtATime));

    private void Decode(long first, long end)
    {
        // Whole rounds that nobody has heard are left out.
        Volatile.Write(ref decoded, Math.Max(decoded, first - first % clip.Frames));
        while (decoded < end)
        {
            var (inClip, inRing) = ((int)(decoded % clip.Frames), (int)(decoded % RingFrames));
            var frames = Math.Min(FramesAtATime, Math.Min(clip.Frames - inClip, RingFrames - inRing));
            Read(ring.AsSpan(inRing * clip.Channels, frames * clip.Channels), isAtStart: inClip == 0);
            Volatile.Write(ref decoded, decoded + frames);
        }
    }

    /// <summary>What a broken file doesn't give is silence.</summary>
    private void Read(Span<float> samples, bool isAtStart)
    {
        try
        {
            if (isAtStart)
            {
                file?.Dispose();
                file = null;
                file = clip.OpenFile();
            }

            while (!samples.IsEmpty && file?.Read(samples) is > 0 and var count)
                samples = samples[count..];
        }
        catch (Exception error) when (error is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            (clip.Error, file) = (error.Message, null);
        }

        samples.Clear();
    }
}
