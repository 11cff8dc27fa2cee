/*
 * Turns the bytes of a sound file into interleaved float samples, whatever the format. Open picks
 * a decoder by the first bytes and lets it through only if its format and stated length pass
 * Checked. Read then wraps the decoder's own Decode: it passes each sample through ClipData.Sane
 * and turns foreign exceptions into InvalidDataException. ReadToEnd repeats Read for callers that
 * want the whole sound at once.
 */
namespace Engine.Sound.Decoding;

/// <summary>A sound file being decoded. Files may come from strangers: whatever is wrong with one is an <see cref="InvalidDataException"/>.</summary>
internal abstract class SoundFile : IDisposable
{
    /// <summary>Over six minutes in stereo. A few bytes can stand for hours of sound.</summary>
    private const int MostSamples = 1 << 25;

    public abstract int Channels { get; }

    public abstract int Frequency { get; }

    /// <summary>None where only reading tells.</summary>
    public abstract long? Frames { get; }

    public static SoundFile Open(byte[] bytes)
    {
        try
        {
            // The first match wins. An MP3 may begin with an ID3 tag or at once with a frame,
            // whose first eleven bits are set: 0xFF, then at least 0xE0.
            SoundFile file = bytes switch
            {
                [] => throw new InvalidDataException("The sound file is empty."),
                _ when bytes.AsSpan().StartsWith("RIFF"u8) => new WavFile(bytes),
                _ when bytes.AsSpan().StartsWith("OggS"u8) => new VorbisFile(bytes),
                _ when bytes.AsSpan().StartsWith("ID3"u8) => new Mp3File(bytes),
                [0xFF, >= 0xE0, ..] => new Mp3File(bytes),
                _ => throw new InvalidDataException("The file is neither WAV, MP3 nor Ogg Vorbis."),
            };
            return file.Checked();
        }
        catch (Exception error) when (error is not InvalidDataException)
        {
            throw Broken(error);
        }
    }

    /// <returns>How many samples were read; 0 at the end.</returns>
    public int Read(Span<float> samples)
    {
        try
        {
            var count = Decode(samples);
            foreach (ref var sample in samples[..count])
                sample = ClipData.Sane(sample);
            return count;
        }
        catch (Exception error) when (error is not InvalidDataException)
        {
            throw Broken(error);
        }
    }

    public float[] ReadToEnd()
    {
        var samples = new List<float>();
        var piece = new float[4096 * Channels];
        while (Read(piece) is > 0 and var count)
        {
            samples.AddRange(piece.AsSpan(0, count));
            // Counted as it grows, since the length may be unknown beforehand; the list passes the
            // limit by one piece at most.
            if (samples.Count > MostSamples)
                throw TooLong();
        }

        // Cuts off an unfinished last frame: 7 samples in stereo become 7 / 2 * 2 = 6. Less than
        // one frame counts as silent.
        return samples.Count < Channels ? throw Silent() : [.. samples[..(samples.Count / Channels * Channels)]];
    }

    public abstract void Dispose();

    protected abstract int Decode(Span<float> samples);

    private static InvalidDataException Broken(Exception error) => new("The sound file is broken: " + error.Message, error);

    private static InvalidDataException TooLong() => new($"The sound is too long: it has more than {MostSamples} samples.");

    private static InvalidDataException Silent() => new("The sound file holds no samples.");

    private SoundFile Checked()
    {
        if (!AudioClip.IsFormat(Channels, Frequency))
            throw new InvalidDataException($"No sound has {Channels} channels at {Frequency} Hz.");
        // Where Frames is null, this comparison and the one below are false, so a file of unknown
        // length passes.
        if (Frames <= 0)
            throw Silent();
        // Dividing the limit can't overflow, as multiplying a huge stated length could. In stereo
        // it allows 16,777,216 frames.
        return Frames > MostSamples / Channels ? throw TooLong() : this;
    }
}
