/*
 * Turns microphone captures into two levels for its readers. Sample blocks set the volume and
 * spectra set the pitch, independently of each other, and each level keeps its last value until
 * new data arrives.
 */
namespace Programming;

internal sealed class MicrophoneModel : IMicrophoneModel
{
    /// <summary>Of every capture, in Hz.</summary>
    public const int DesiredFrequency = 28_000;

    /// <summary>Seconds of a recording.</summary>
    public const int RecordUserLength = 6;

    /// <summary>Seconds of the loop that is captured while listening.</summary>
    public const int RecordListeningLength = 1;

    public const float SamplingInterval = 0.05f;

    private const double C5 = 523.25116;
    private const int StepsPerOctave = 96;

    public int Volume { get; private set; }

    public int Pitch { get; private set; }

    /// <summary>
    /// The result falls with the square root of the distance below -2.3 dB: -34.3 gives belowFull
    /// 64, root 8, so 12.5 * 4.5 rounds to 56. Silence arrives as negative infinity and is clamped
    /// to 0.
    /// </summary>
    public static int SoundLevel(double decibels)
    {
        var belowFull = 2 * (-2.3 - decibels);
        return belowFull < 0 ? 100 : (int)Math.Round(Math.Clamp(12.5 * (12.5 - Math.Sqrt(belowFull)), 0, 100));
    }

    public static int PitchLevelFromHertz(double frequency) => frequency <= 0 ? 0 : (int)Math.Round(StepsPerOctave * Math.Log2(frequency / C5));

    public void AddSamples(float[] samples, int sampleCount)
    {
        if (sampleCount == 0)
            return;

        // The fourth power lets a clap count for more than its energy.
        double power = 0;
        foreach (double sample in samples.AsSpan(0, sampleCount))
            power += sample * sample * (1 + 10 * sample * sample);
        Volume = SoundLevel(20 * Math.Log10(power / sampleCount));
    }

    public void AddSpectrum(float[] spectrum, int sampleRate)
    {
        // Bin 0, the constant part, is skipped. If no bin exceeds zero, strongest stays 0 and so
        // does the pitch.
        var (strongest, magnitude) = (0, 0f);
        for (var bin = 1; bin < spectrum.Length; bin++)
        {
            if (spectrum[bin] > magnitude)
                (strongest, magnitude) = (bin, spectrum[bin]);
        }

        Pitch = PitchLevelFromHertz(strongest * (sampleRate / 2 / spectrum.Length));
    }
}
