namespace Tool.Sounds.Synthesis;

/// <summary>
/// One channel of sound, which never changes. Times are in seconds and pitches in hertz. Sources and filters give a peak
/// of 1, so that <c>knock + hiss * 0.2</c> is the balance that it seems to be.
/// </summary>
internal sealed class Wave(float[] samples)
{
    public const int Rate = 44100;

    public float[] Samples { get; } = samples;

    public int Length => Samples.Length;

    public double Seconds => (double)Length / Rate;

    public double Peak => Samples.Max(Math.Abs);

    /// <summary>Silent before its start and after its end.</summary>
    public float this[int index] => index >= 0 && index < Length ? Samples[index] : 0;

    /// <summary>Both at once.</summary>
    public static Wave operator +(Wave one, Wave other) => Of(Math.Max(one.Length, other.Length), i => one[i] + other[i]);

    public static Wave operator *(Wave wave, double factor) => Of(wave.Length, i => wave[i] * factor);

    /// <summary>The second opens and closes the first.</summary>
    public static Wave operator *(Wave wave, Wave other) => Of(wave.Length, i => wave[i] * other[i]);

    public static int SamplesIn(double seconds) => (int)Math.Round(seconds * Rate);

    /// <param name="sample">Asked once for each index, in order.</param>
    public static Wave Of(int length, Func<int, double> sample)
    {
        var samples = new float[length];
        for (var i = 0; i < length; i++)
            samples[i] = (float)sample(i);
        return new Wave(samples);
    }

    public static Wave Mix(IEnumerable<Wave> waves) => waves.Aggregate((all, next) => all + next);

    public Wave Full() => this * (1 / Peak);

    /// <summary>Begins later.</summary>
    public Wave At(double seconds)
    {
        var delay = SamplesIn(seconds);
        return Of(Length + delay, i => this[i - delay]);
    }

    public Wave Then(Wave next, double pause = 0) => this + next.At(Seconds + pause);

    public Wave Repeat(int times, double every) => Mix(Enumerable.Range(0, times).Select(time => At(time * every)));

    /// <summary>Cut off, or filled up with silence.</summary>
    public Wave Lasting(double seconds) => Of(SamplesIn(seconds), i => this[i]);

    /// <summary>Stopped by a hand, gently, so that it ends after this time.</summary>
    public Wave Damped(double seconds) => Lasting(seconds).Fade(0, seconds / 2);

    public Wave Backwards() => Of(Length, i => this[Length - 1 - i]);

    public Wave Shape(Contour strength) => Of(Length, i => this[i] * strength[(double)i / Length]);

    public Wave Fade(double rise, double fall) => Of(Length, i => this[i] * Ramp(i, rise) * Ramp(Length - 1 - i, fall));

    /// <summary>Dies away like something that was struck: by 50 dB until its end.</summary>
    public Wave Struck() => Shape(new Contour(progress => Math.Exp(-5.75 * progress)));

    /// <summary>Comes in beats, so many a second. The sharper they are, the sooner each dies away.</summary>
    public Wave Chop(Contour rate, double sharpness = 4)
    {
        var phase = 0.0;
        return Of(Length, i =>
        {
            phase = (phase + rate[(double)i / Length] / Rate) % 1;
            return this[i] * Math.Min(1, 12 * Math.Min(phase, 1 - phase)) * Math.Exp(-sharpness * phase);
        }).Full();
    }

    /// <summary>Played faster or slower, as a string that is bent. It stays as long as it was.</summary>
    public Wave Bend(Contour speed)
    {
        var place = 0.0;
        return Of(Length, i =>
        {
            place += speed[(double)i / Length];
            return double.Lerp(this[(int)place], this[(int)place + 1], place % 1);
        }).Fade(0, 0.02);
    }

    private static double Ramp(int index, double seconds) => index >= seconds * Rate ? 1 : 0.5 - 0.5 * Math.Cos(Math.PI * index / (seconds * Rate));
}
