using Tool.Sounds.Measuring;
using Tool.Sounds.Synthesis;

namespace Tool.Sounds.Music;

/// <summary>Music that goes round and round. A step of its notes is half a beat.</summary>
/// <param name="Swing">By what share of a step those between the beats come late.</param>
/// <param name="Sections">One after the other; the lines of each sound together.</param>
internal sealed record Piece(int BeatsPerMinute, int BeatsPerBar, double Swing, params Line[][] Sections)
{
    private const double RoomSeconds = 1.6;
    private const double RoomShare = 0.3;

    private double Step => 30.0 / BeatsPerMinute;

    private int StepsPerBar => 2 * BeatsPerBar;

    /// <summary>Left and right. What rings on beyond the end lies over the beginning, so there is no seam.</summary>
    public Wave[] Render()
    {
        var played = new List<(Wave Wave, double Side)>();
        var seconds = 0.0;
        foreach (var section in Sections)
        {
            played.AddRange(section.Select((line, place) => (Play(line, played.Count + place).At(seconds), line.Side)).ToList());
            seconds += BarsOf(section) * StepsPerBar * Step;
        }

        return [Ear(side: -1, spread: 0), Ear(side: 1, spread: 23)];

        Wave Ear(int side, int spread)
        {
            var dry = Wave.Mix(played.Select(line => line.Wave * Math.Sqrt(1 + side * line.Side)));
            var all = dry + dry.Reverberation(RoomSeconds, spread) * RoomShare;
            var length = Wave.SamplesIn(seconds);
            return Wave.Of(length, i => all[i] + all[i + length]);
        }
    }

    // Like a player: leaning on the first beat, and never twice quite the same.
    private Wave Play(Line line, int seed)
    {
        var random = new Random(seed);
        var wave = line.Instrument.Play(
            line.Notes,
            step => (step + step % 2 * Swing) * Step + 0.008 * random.NextDouble(),
            step => (step % StepsPerBar == 0 ? 6 : step % 2 == 0 ? 0 : -7) + random.Next(-4, 5));
        return wave * Loudness.Factor(line.Level - Loudness.Of([wave], window: 1.5));
    }

    private int BarsOf(Line[] section)
    {
        if (section.SelectMany(line => Notes.Bars(line.Notes)).FirstOrDefault(bar => Notes.Steps(bar).Length != StepsPerBar) is { } odd)
            throw new FormatException($"The bar \"{odd}\" must have {StepsPerBar} steps.");

        return section.Select(line => Notes.Bars(line.Notes).Length).Distinct().ToList() is [var bars]
            ? bars
            : throw new FormatException($"The lines that play with \"{section[0].Notes}\" must all have as many bars.");
    }
}
