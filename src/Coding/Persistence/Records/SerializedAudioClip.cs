using Newtonsoft.Json;

namespace Programming.Persistence;

/// <summary>A sound. The members that are stored stand in "audioMeta.json", the samples in a file beside it.</summary>
public sealed class SerializedAudioClip
{
    public string? creationDate;

    /// <summary>From −1 to 1; the channels take turns.</summary>
    [JsonIgnore]
    public float[] Samples = [];

    /// <summary>Samples a second in each channel.</summary>
    public int Frequency;

    public int Channels;

    /// <summary>In seconds, as is the end: only what lies between them is played.</summary>
    public float ClipBeginTime;

    public float ClipEndTime;

    /// <summary>The voice filter that it is played with.</summary>
    public string? FilterName;

    /// <summary>Whether it was made from a sound file and not recorded.</summary>
    [JsonIgnore]
    public bool isWaveFile;

    public SerializedAudioClip()
    {
    }

    public SerializedAudioClip(
        string? creationDate, float[] samples, int channels, int frequency, float clipBeginTime, float clipEndTime, string? filterName)
    {
        this.creationDate = creationDate;
        Samples = samples;
        Channels = channels;
        Frequency = frequency;
        ClipBeginTime = clipBeginTime;
        ClipEndTime = clipEndTime;
        FilterName = filterName;
    }

    /// <returns>The record itself.</returns>
    /// <exception cref="InvalidDataException">No clip can be made of it.</exception>
    public SerializedAudioClip Checked() => AudioClip.IsFormat(Channels, Frequency) && Samples.Length > 0 && Samples.Length % Channels == 0
        ? this
        : throw new InvalidDataException($"{Samples.Length} samples in {Channels} channels at {Frequency} Hz are no sound.");

    public override string ToString() =>
        $"[SerializedAudioClip]: Frequency: {Frequency} Channels: {Channels} Number of Samples: {Samples.Length} isWave: {isWaveFile} ClipBeginTime: {ClipBeginTime} ClipEndTime: {ClipEndTime}";
}
