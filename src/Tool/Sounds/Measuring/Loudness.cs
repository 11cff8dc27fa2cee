using Tool.Sounds.Synthesis;

namespace Tool.Sounds.Measuring;

/// <summary>How loud ears find a sound at its loudest, in decibels below full scale, weighted as in ITU-R BS.1770.</summary>
internal static class Loudness
{
    /// <summary>Ears sum up a fifth of a second; music is judged by whole phrases.</summary>
    public static double Of(Wave[] channels, Sound sound) => Of(channels, sound.IsLoop ? 10 : 0.2);

    public static double Of(Wave[] channels, double window)
    {
        var power = Wave.Mix(channels.Select(Weighted).Select(channel => channel * channel));
        var length = Wave.SamplesIn(window);
        var (sum, most) = (0.0, 0.0);
        for (var i = 0; i < power.Length; i++)
            most = Math.Max(most, sum += power[i] - power[i - length]);

        // One channel is played on both speakers, so it counts like two that are the same.
        return 10 * Math.Log10(most / length / channels.Length) - 0.691;
    }

    public static double Factor(double decibels) => Math.Pow(10, decibels / 20);

    public static double Decibels(double factor) => 20 * Math.Log10(factor);

    private static Wave Weighted(Wave wave) =>
        wave.Filter(1682, 0.707, (low, band, high) => low + 1.78 * band + 1.585 * high).Filter(38, 0.5, (_, _, high) => high);
}
