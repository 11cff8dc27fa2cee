using System.Runtime.InteropServices;

namespace Programming.Persistence;

internal static class SerializedAudioClipFactory
{
    /// <summary>The record of a sound file: all of it is played.</summary>
    public static SerializedAudioClip Create(AudioClip clip) =>
        new(creationDate: null, clip.GetData(), clip.Channels, clip.Frequency, clipBeginTime: 0, clip.Length, filterName: null) { isWaveFile = true };

    /// <param name="metaJson">The text of "audioMeta.json".</param>
    /// <param name="samples">Little-endian 32-bit floats.</param>
    /// <exception cref="ArgumentException">The last sample is incomplete, or the text is blank.</exception>
    public static SerializedAudioClip Create(string metaJson, byte[] samples)
    {
        if (samples.Length % sizeof(float) != 0)
            throw new ArgumentException($"{samples.Length} bytes are no whole number of samples: each has {sizeof(float)}.");

        var clip = JsonParser.Parser.DeserializeJson<SerializedAudioClip>(metaJson)
            ?? throw new ArgumentException($"The file '{PersistenceUtil.AudioMetaJsonFileName}' holds no sound.");
        clip.Samples = MemoryMarshal.Cast<byte, float>(samples).ToArray();
        return clip;
    }
}
