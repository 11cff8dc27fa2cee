using Engine.Objects;
using Engine.Sound;

namespace Tests;

/// <summary>Listens to the left channel of a stepped world, and measures what it has heard.</summary>
public sealed class Ear
{
    private const float Audible = 0.002f;

    private readonly World world;
    private readonly List<float> heard = [];

    public Ear(World world)
    {
        this.world = world;
        world.Sound.Heard += samples =>
        {
            for (var i = 0; i < samples.Length; i += SoundSystem.Channels)
                heard.Add(samples[i]);
        };
    }

    public float Peak => heard.Max(Math.Abs);

    /// <summary>The height of a sine that is as loud.</summary>
    public double Level => Math.Sqrt(2 * heard.Average(sample => sample * sample));

    public bool IsSilent => Peak < Audible;

    public double FirstSound => (double)heard.FindIndex(IsAudible) / SoundSystem.SampleRate;

    /// <summary>Seconds from the first sound to the last.</summary>
    public double Duration => (double)(heard.FindLastIndex(IsAudible) - heard.FindIndex(IsAudible)) / SoundSystem.SampleRate;

    /// <summary>The largest step from one sample to the next: a click is a large one.</summary>
    public float Steepest => heard.Zip(heard.Skip(1), (a, b) => Math.Abs(a - b)).Max();

    /// <summary>The strongest one in its last fifth of a second.</summary>
    public double Frequency
    {
        get
        {
            var clip = AudioClip.Create("", heard.Count, 1, SoundSystem.SampleRate);
            clip.SetData([.. heard]);
            var spectrum = new Spectrum(4096, SoundSystem.SampleRate);
            spectrum.Measure(clip, heard.Count);
            return Array.IndexOf(spectrum.Bins, spectrum.Bins.Max()) * SoundSystem.SampleRate / 8192.0;
        }
    }

    public static AudioClip Tone(double hertz, double seconds, double level = 0.25, int frequency = 22_050)
    {
        var clip = AudioClip.Create($"{hertz} Hz", (int)(seconds * frequency), 1, frequency);
        clip.SetData([.. Enumerable.Range(0, clip.Frames).Select(i => (float)(level * Math.Sin(Math.Tau * hertz * i / frequency)))]);
        return clip;
    }

    /// <summary>The height of one frequency in all that was heard.</summary>
    public double LevelAt(double hertz)
    {
        var turn = Math.Tau * hertz / SoundSystem.SampleRate;
        return 2 * double.Hypot(heard.Select((sample, i) => sample * Math.Sin(turn * i)).Average(), heard.Select((sample, i) => sample * Math.Cos(turn * i)).Average());
    }

    /// <summary>Lets time pass, and knows only what was heard in it.</summary>
    /// <param name="after">Seconds to let pass unheard first.</param>
    public Ear Listen(double seconds, double after = 0)
    {
        world.StepSeconds(after);
        heard.Clear();
        return GoOn(seconds);
    }

    public Ear GoOn(double seconds)
    {
        world.StepSeconds(seconds);
        return this;
    }

    private static bool IsAudible(float sample) => Math.Abs(sample) >= Audible;
}
