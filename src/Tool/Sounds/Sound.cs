using Tool.Sounds.Music;
using Tool.Sounds.Synthesis;

namespace Tool.Sounds;

/// <summary>A recipe under the name of its file.</summary>
/// <param name="Render">Gives its channels, ready but for their loudness.</param>
internal sealed record Sound(string Name, Func<Wave[]> Render)
{
    private const double Faint = 0.004;

    public Sound(string name, Func<Wave> recipe)
        : this(name, () => [Tidied(recipe())])
    {
    }

    public Sound(string name, Piece piece)
        : this(name, piece.Render) => IsLoop = true;

    /// <summary>Its end must lead into its start, instead of both being silent.</summary>
    public bool IsLoop { get; }

    /// <summary>The notes that it is checked to be in tune with, such as "C4 E4".</summary>
    public string Tuning { get; init; } = "";

    // Without rumble and hiss, which only tire, and without silence, for which a block would wait.
    private static Wave Tidied(Wave wave)
    {
        var samples = wave.Above(45).Below(9000).Samples;
        var heard = samples[Array.FindIndex(samples, IsHeard)..Array.FindLastIndex(samples, IsHeard)];
        return new Wave(heard).Fade(0.0005, 0.015).At(0.003);
    }

    private static bool IsHeard(float sample) => Math.Abs(sample) > Faint;
}
