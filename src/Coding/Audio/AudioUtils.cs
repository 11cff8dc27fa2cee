using Pivra;
using Programming.Persistence;

namespace Programming;

/// <summary>Makes clips of recordings. Each new clip is the caller's to destroy.</summary>
internal static class AudioUtils
{
    public const string UserRecordedSoundName = "CustomSound";

    private const double ShortestCrop = 0.01;

    /// <summary>The part of a clip that the record keeps, as a new clip; the clip itself for a record of a sound file.</summary>
    public static AudioClip CropClip(AudioClip rawClip, SerializedAudioClip record, string? name = null)
    {
        if (record.isWaveFile)
            return rawClip;

        // The times come from a file: beyond the clip they would repeat it, for as long as they say.
        var (begin, end) = (Within(record.ClipBeginTime), Within(record.ClipEndTime));
        var samples = new float[(int)Math.Round(Math.Max(end - begin, ShortestCrop) * rawClip.Frequency * rawClip.Channels)];
        rawClip.GetData(samples, (int)Math.Round(begin * rawClip.Frequency));
        return ClipOf(name ?? UserRecordedSoundName, samples, rawClip.Channels, rawClip.Frequency);

        double Within(float seconds) => seconds > 0 ? Math.Min(seconds, (double)rawClip.Frames / rawClip.Frequency) : 0;
    }

    /// <summary>All that was recorded.</summary>
    public static AudioClip GetAudioClipFromSerializedClip(SerializedAudioClip record) =>
        ClipOf("UserClip", record.Samples, record.Channels, record.Frequency);

    /// <summary>What the record keeps of its samples.</summary>
    public static AudioClip GetKeptPart(SerializedAudioClip record, string? name = null)
    {
        var whole = GetAudioClipFromSerializedClip(record);
        var kept = CropClip(whole, record, name);
        if (kept != whole)
            App.World.Destroy(whole);
        return kept;
    }

    /// <summary>In place, and beyond full scale if need be: the mix is limited as a whole.</summary>
    public static void AmplifySound(AudioClip clip, float amplification)
    {
        var samples = clip.GetData();
        foreach (ref var sample in samples.AsSpan())
            sample *= amplification;
        clip.SetData(samples);
    }

    private static AudioClip ClipOf(string name, float[] samples, int channels, int frequency)
    {
        var clip = AudioClip.Create(name, samples.Length / channels, channels, frequency);
        clip.SetData(samples.AsSpan(0, clip.Frames * channels));
        return clip;
    }
}
