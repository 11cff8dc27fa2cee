using System.Runtime.InteropServices;
using Engine.Sound;
using Tool.Sounds.Synthesis;

namespace Tool.Sounds;

internal static class OggFile
{
    public static byte[] Encode(Wave[] channels)
    {
        var samples = new short[channels.Length * channels[0].Length];
        for (var i = 0; i < samples.Length; i++)
            samples[i] = (short)Math.Round(short.MaxValue * Math.Clamp(channels[i % channels.Length][i / channels.Length], -1, 1));

        // Without a serial number of its own, each file would get a random one, and other bytes each time.
        return OutsideProgram.Convert("oggenc", path => File.WriteAllBytes(path, MemoryMarshal.AsBytes(samples.AsSpan())), (raw, ogg) =>
            ["--quiet", "--serial=1", "--quality=4", "--raw", $"--raw-chan={channels.Length}", $"--raw-rate={Wave.Rate}", "-o", ogg, raw]);
    }

    /// <summary>As the app would hear it.</summary>
    public static Wave[] Read(string path)
    {
        var clip = AudioClip.Decode(File.ReadAllBytes(path));
        var (samples, channels) = (clip.GetData(), clip.Channels);
        return [.. Enumerable.Range(0, channels).Select(channel => Wave.Of(clip.Frames, i => samples[i * channels + channel]))];
    }
}
