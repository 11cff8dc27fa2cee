using Tool.Sounds.Measuring;
using Tool.Sounds.Synthesis;

namespace Tool.Sounds;

/// <summary>Sounds that lie in one folder and are equally loud.</summary>
/// <param name="Folder">Below the content folder.</param>
/// <param name="Level">The <see cref="Loudness"/> of each.</param>
/// <param name="MostTreble">What share of a sound's power may lie above 5 kHz.</param>
internal sealed record SoundGroup(string Folder, double Level, double MostTreble, Sound[] Sounds)
{
    // Encoding adds up to a decibel.
    private const double Ceiling = 0.74;

    public string PathOf(Sound sound) => $"{Folder}/{sound.Name}.ogg";

    public Wave[] Master(Sound sound)
    {
        var channels = sound.Render();

        // Holding the peaks down takes loudness away, which the next round gives back.
        for (var round = 0; round < (sound.IsLoop ? 1 : 6); round++)
        {
            var factor = Loudness.Factor(Level - Loudness.Of(channels, sound));
            channels = Array.ConvertAll(channels, channel => Limited(channel * factor));
        }

        return channels;
    }

    // Turns down smoothly before a peak, and up again after it.
    private static Wave Limited(Wave wave)
    {
        var gains = Array.ConvertAll(wave.Samples, sample => Math.Min(1, Ceiling / Math.Abs(sample)));
        for (var i = gains.Length - 2; i >= 0; i--)
            gains[i] = Math.Min(gains[i], gains[i + 1] + 1 / (0.004 * Wave.Rate));
        for (var i = 1; i < gains.Length; i++)
            gains[i] = Math.Min(gains[i], gains[i - 1] + 1 / (0.04 * Wave.Rate));
        return Wave.Of(wave.Length, i => wave[i] * gains[i]);
    }
}
