namespace Tool.Sounds.Synthesis;

/// <summary>What colours a sound. The higher a filter's focus (its Q), the more it rings at its pitch.</summary>
internal static class Filters
{
    private const double Flat = 0.707;

    private static readonly int[] Walls = [1116, 1188, 1277, 1356, 1422, 1491, 1557, 1617];
    private static readonly int[] Corners = [556, 441, 341, 225];

    public static Wave Below(this Wave wave, Contour pitch, Contour? focus = null) => wave.Filter(pitch, focus ?? Flat, (low, _, _) => low).Full();

    public static Wave Above(this Wave wave, Contour pitch) => wave.Filter(pitch, Flat, (_, _, high) => high).Full();

    /// <summary>Its skirts are steep, so that noise keeps no hiss.</summary>
    public static Wave Around(this Wave wave, Contour pitch, double focus = 1) =>
        wave.Filter(pitch, focus, (_, band, _) => band).Filter(pitch * 2.5, Flat, (low, _, _) => low).Full();

    /// <summary>Through a hollow thing that rings at these pitches.</summary>
    public static Wave Through(this Wave wave, double focus, params double[] pitches) =>
        Wave.Mix(pitches.Select((pitch, place) => wave.Around(pitch, focus) * Math.Pow(0.7, place))).Full();

    public static Wave Overdriven(this Wave wave, double gain)
    {
        var full = wave.Full();
        return Wave.Of(wave.Length, i => Math.Tanh(gain * full[i])).Full();
    }

    /// <summary>The sound together with the room's answer, at a share of its strength.</summary>
    public static Wave InRoom(this Wave wave, double share = 0.15, double seconds = 0.5) => (wave + wave.Reverberation(seconds) * share).Full();

    /// <summary>The room's answer alone, as strong as the sound: Schroeder's combs and all-passes, the combs damped.</summary>
    /// <param name="spread">Moves the walls, by samples, so that two ears hear different rooms.</param>
    public static Wave Reverberation(this Wave wave, double seconds, int spread = 0)
    {
        var source = wave.Lasting(wave.Seconds + seconds).Above(200);
        var answer = Corners.Aggregate(Wave.Mix(Walls.Select(wall => Comb(source, wall + spread, seconds))), (all, corner) => AllPass(all, corner + spread));
        return answer.Fade(0, seconds / 4) * Math.Sqrt(Energy(wave) / Energy(answer));
    }

    /// <summary>A state-variable filter, which stays calm while its pitch moves. The mix is one of its low, band and high outputs.</summary>
    public static Wave Filter(this Wave wave, Contour pitch, Contour focus, Func<double, double, double, double> mix)
    {
        var (first, second) = (0.0, 0.0);
        return Wave.Of(wave.Length, i =>
        {
            var progress = (double)i / wave.Length;
            var gain = Math.Tan(Math.PI * Math.Min(pitch[progress], 18000) / Wave.Rate);
            var damping = 1 / focus[progress];
            var high = (wave[i] - (damping + gain) * first - second) / (1 + gain * (damping + gain));
            var band = gain * high + first;
            var low = gain * band + second;
            (first, second) = (gain * high + band, gain * band + low);
            return mix(low, band, high);
        }).Fade(0, 0.002);
    }

    private static Wave Comb(Wave wave, int delay, double seconds)
    {
        var feedback = Math.Pow(0.001, delay / (seconds * Wave.Rate));
        var line = new double[delay];
        var dull = 0.0;
        return Wave.Of(wave.Length, i =>
        {
            var late = line[i % delay];
            dull += 0.55 * (late - dull);
            line[i % delay] = wave[i] + feedback * dull;
            return late;
        });
    }

    private static Wave AllPass(Wave wave, int delay)
    {
        var line = new double[delay];
        return Wave.Of(wave.Length, i =>
        {
            var late = line[i % delay];
            line[i % delay] = wave[i] + 0.5 * late;
            return late - 0.5 * line[i % delay];
        });
    }

    private static double Energy(Wave wave) => wave.Samples.Sum(sample => (double)sample * sample);
}
