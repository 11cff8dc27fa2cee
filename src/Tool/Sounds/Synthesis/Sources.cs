namespace Tool.Sounds.Synthesis;

/// <summary>What all sounds begin with. Chance is always seeded, so that a sound comes out the same each time.</summary>
internal static class Sources
{
    public static Wave Sine(double seconds, Contour pitch) => Oscillate(seconds, pitch, (phase, _) => Math.Sin(Math.Tau * phase));

    /// <summary>All overtones: a reed, a throat, a motor.</summary>
    public static Wave Saw(double seconds, Contour pitch) => Oscillate(seconds, pitch, Tooth);

    /// <summary>Every other overtone: hollow, electric.</summary>
    public static Wave Square(double seconds, Contour pitch) => Oscillate(seconds, pitch, (phase, step) => Tooth(phase, step) - Tooth((phase + 0.5) % 1, step));

    public static Wave Noise(double seconds, int seed = 0)
    {
        var random = new Random(seed + Wave.SamplesIn(seconds));
        return Softened(Wave.Of(Wave.SamplesIn(seconds), _ => 2 * random.NextDouble() - 1));
    }

    /// <summary>Single clicks at random, most of them faint, about so many a second.</summary>
    public static Wave Crackle(double seconds, Contour rate)
    {
        var length = Wave.SamplesIn(seconds);
        var random = new Random(length);
        return Wave.Of(length, i => random.NextDouble() < rate[(double)i / length] / Wave.Rate ? Math.Pow(2 * random.NextDouble() - 1, 3) : 0).Full();
    }

    /// <summary>A body that was struck. Each of its modes has a pitch and a time to ring as shares of the first one's.</summary>
    public static Wave Body(double seconds, double pitch, params (double Pitch, double Strength, double Time)[] modes) =>
        Wave.Mix(modes.Where(mode => pitch * mode.Pitch < 12000).Select(mode => Sine(seconds * mode.Time, pitch * mode.Pitch).Struck() * mode.Strength)).Full();

    /// <summary>So many sounds, each at about its turn. They are made from a number between 0 and 1 that chance gives.</summary>
    public static Wave Scatter(int count, double seconds, Func<double, Wave> make)
    {
        var random = new Random(count + Wave.SamplesIn(seconds));
        return Wave.Mix(Enumerable.Range(0, count).Select(turn =>
            make(random.NextDouble()).At(turn == 0 ? 0 : seconds * (turn + 0.8 * random.NextDouble()) / count) * (0.5 + 0.5 * random.NextDouble()))).Full();
    }

    /// <summary>One sound for each value, at even times.</summary>
    public static Wave Series(double every, double[] values, Func<double, Wave> make) => Wave.Mix(values.Select((value, turn) => make(value).At(turn * every)));

    private static Wave Oscillate(double seconds, Contour pitch, Func<double, double, double> shape)
    {
        var length = Wave.SamplesIn(seconds);
        var phase = 0.0;
        return Softened(Wave.Of(length, i =>
        {
            var step = pitch[(double)i / length] / Wave.Rate;
            phase = (phase + step) % 1;
            return shape(phase, step);
        }));
    }

    // The jump is rounded over two samples: a sharp one would fold its highest overtones back as whistles.
    private static double Tooth(double phase, double step)
    {
        var rounding = phase < step ? -Math.Pow(1 - phase / step, 2) : phase > 1 - step ? Math.Pow(1 + (phase - 1) / step, 2) : 0;
        return 2 * phase - 1 - rounding;
    }

    private static Wave Softened(Wave wave) => wave.Fade(0.0015, Math.Min(0.006, wave.Seconds / 3));
}
