using Tool.Sounds.Music;
using Tool.Sounds.Synthesis;
using static System.FormattableString;

namespace Tool.Sounds.Measuring;

/// <summary>What can be told about a sound's file without ears.</summary>
internal sealed class Measurement(SoundGroup group, Sound sound, Wave[] channels)
{
    public const string Heading = "seconds  loudness  peak  treble   edge  cents";

    private readonly double loudness = Loudness.Of(channels, sound);
    private readonly Wave[] speaker = Array.ConvertAll(channels, channel => SmallSpeaker(SmallSpeaker(channel)));
    private readonly double peak = Loudness.Decibels(channels.Max(channel => channel.Peak));
    private readonly double treble = channels.Max(TrebleShare);
    private readonly double edge = channels.Max(channel => sound.IsLoop ? SeamJump(channel) : Math.Max(Math.Abs(channel[0]), Math.Abs(channel[channel.Length - 1])));
    private readonly double cents = CentsOff(channels[0], Notes.Pitches(sound.Tuning));

    public string Name => sound.Name;

    public Wave Wave => channels[0];

    public IEnumerable<string> Faults => new (bool Found, string Fault)[]
    {
        (Math.Abs(loudness - group.Level) > 1, "isn't as loud as its group"),
        (loudness - Loudness.Of(speaker, sound) > 4, "is lost on small speakers"),
        (!sound.IsLoop && FirstHeard(speaker) > 0.1, "begins too softly"),
        (peak > -1, "peaks above -1 dB"),
        (treble > group.MostTreble, "is shrill"),
        (edge > 0.01, sound.IsLoop ? "clicks at its seam" : "clicks at its start or end"),
        (Math.Abs(cents) > 12, "is out of tune"),
    }.Where(check => check.Found).Select(check => $"{group.PathOf(sound)} {check.Fault}.");

    public override string ToString() => Invariant($"{Wave.Seconds,7:0.00} {loudness,9:0.0} {peak,5:0.0} {treble,7:0%} {edge,6:0.000} {(sound.Tuning == "" ? "" : Math.Round(cents)),6}");

    private static Wave SmallSpeaker(Wave wave) => wave.Filter(250, 0.707, (_, _, high) => high);

    /// <summary>When it comes within 20 dB of its loudest moment, in seconds.</summary>
    private static double FirstHeard(Wave[] channels)
    {
        var loudest = Loudness.Of(channels, window: 0.05);
        var seconds = 0.0;
        while (Loudness.Of(Array.ConvertAll(channels, channel => channel.Lasting(seconds + 0.01)), window: 0.05) < loudest - 20)
            seconds += 0.01;
        return seconds;
    }

    private static double TrebleShare(Wave wave) => Power(wave.Filter(5000, 0.707, (_, _, high) => high)) / Power(wave);

    private static double Power(Wave wave) => wave.Samples.Sum(sample => (double)sample * sample);

    // How far the first sample lies from where the last two were heading.
    private static double SeamJump(Wave wave) => Math.Abs(wave[0] - (2 * wave[wave.Length - 1] - wave[wave.Length - 2]));

    // Of the note that is farthest off; each is looked for within a semitone.
    private static double CentsOff(Wave wave, double[] pitches)
    {
        if (pitches.Length == 0)
            return 0;

        var spectrum = new Spectrum(wave, wave.Length / 2, order: 19);
        return pitches.Select(pitch => 1200 * Math.Log2(spectrum.Strongest(pitch / 1.055, pitch * 1.055).Pitch / pitch)).MaxBy(Math.Abs);
    }
}
