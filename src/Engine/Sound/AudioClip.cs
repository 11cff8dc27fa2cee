using Engine.Objects;
using Engine.Sound.Decoding;
using Engine.Web;

namespace Engine.Sound;

/// <summary>A sound in memory. A frame is one sample of each channel; in its data the channels take turns.</summary>
public sealed class AudioClip : Destroyable
{
    private static int loadedCount;

    private readonly Func<byte[]>? readFile;
    private ClipData? data;

    private AudioClip(string name, ClipData? data, Func<byte[]>? readFile = null)
    {
        Name = name;
        Hold(data);
        this.readFile = readFile;
    }

    /// <summary>How many hold memory in this process, those included that were dropped without being destroyed.</summary>
    public static int LoadedCount => loadedCount;

    public string Name { get; set; }

    public int Frames => Data.Opened().Frames;

    public int Channels => Data.Opened().Channels;

    /// <summary>Frames a second.</summary>
    public int Frequency => Data.Opened().Frequency;

    /// <summary>In seconds.</summary>
    public float Length => (float)Frames / Frequency;

    /// <summary>Whether all its samples are in memory.</summary>
    public bool IsLoaded => data is { IsComplete: true };

    internal ClipData Data => data ?? Hold(readFile is null ? new ClipData(1, 1, []) : new ClipData(readFile))!;

    /// <summary>Whether a real sound can have such a format. Ask it of numbers that a file has brought.</summary>
    public static bool IsFormat(int channels, int frequency) => channels is >= 1 and <= 8 && frequency is >= 1 and <= 384_000;

    /// <summary>A silent clip.</summary>
    public static AudioClip Create(string name, int frames, int channels, int frequency)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(frames);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(channels);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(frequency);
        return new AudioClip(name, new ClipData(channels, frequency, new float[checked(frames * channels)]));
    }

    /// <summary>The sound of a WAV, MP3 or Ogg Vorbis file, told apart by what it holds.</summary>
    /// <exception cref="InvalidDataException">It is broken, empty or too long.</exception>
    public static AudioClip Decode(byte[] file, string name = "")
    {
        using var sound = SoundFile.Open(file);
        return new AudioClip(name, new ClipData(sound.Channels, sound.Frequency, sound.ReadToEnd()));
    }

    /// <summary>The sound that a finished request has brought, named after its address.</summary>
    /// <exception cref="IOException">The request has failed.</exception>
    /// <exception cref="InvalidDataException">The sound is broken, empty or too long.</exception>
    public static AudioClip From(WebRequest request) => request.Error is { } error
        ? throw new IOException($"Failed to read '{request.Url}': {error}")
        : Decode(request.Bytes, Uri.UnescapeDataString(Path.GetFileNameWithoutExtension(request.Url)));

    /// <summary>A sound that ships with the program. Its file is read when it is first needed; playing it never waits for that.</summary>
    public static AudioClip Packaged(Func<byte[]> readFile, string name) => new(name, null, readFile);

    /// <summary>Fills the span from a frame on. Past the clip's end it goes on at its start.</summary>
    public void GetData(Span<float> samples, int offsetFrames = 0)
    {
        var all = Data.Completed().Samples;
        if (all.Length == 0)
        {
            samples.Clear();
            return;
        }

        for (var at = StartOf(offsetFrames); !samples.IsEmpty; at = 0)
        {
            var count = Math.Min(samples.Length, all.Length - at);
            all.AsSpan(at, count).CopyTo(samples);
            samples = samples[count..];
        }
    }

    /// <summary>A copy of all its samples.</summary>
    public float[] GetData() => [.. Data.Completed().Samples];

    /// <summary>Writes from a frame on. Past the clip's end it goes on at its start.</summary>
    public void SetData(ReadOnlySpan<float> samples, int offsetFrames = 0)
    {
        var all = Data.Completed().Samples;
        if (all.Length == 0)
            return;

        var at = StartOf(offsetFrames);
        foreach (var sample in samples)
        {
            all[at] = ClipData.Sane(sample);
            at = at + 1 == all.Length ? 0 : at + 1;
        }
    }

    /// <summary>Frees the samples of a packaged clip until they are needed again. A source that plays it plays on.</summary>
    public void Unload()
    {
        if (readFile is not null)
            Hold(null);
    }

    public override string ToString() => Name;

    protected internal override void Release() => Hold(null);

    private ClipData? Hold(ClipData? next)
    {
        Interlocked.Add(ref loadedCount, (next is null ? 0 : 1) - (data is null ? 0 : 1));
        return data = next;
    }

    private int StartOf(int frame) => (frame % Frames + Frames) % Frames * Channels;
}
