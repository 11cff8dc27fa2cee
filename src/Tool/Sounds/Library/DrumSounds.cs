using Tool.Sounds.Synthesis;
using static Tool.Sounds.Music.Instrument;
using static Tool.Sounds.Synthesis.Sources;

namespace Tool.Sounds.Library;

/// <summary>The numbers are the keys of General MIDI's drum kit.</summary>
internal static class DrumSounds
{
    public static Sound[] All =>
    [
        // The falling tone is for small speakers, which can't play the drum's own.
        new("bass-drum", () => Hit("36", 0.4) * 0.7 + Sine(0.22, [520, 210, 150, 120, 100]).Struck().Overdriven(6).Above(260) + Noise(0.012).Around(2600).Struck() * 0.5),
        new("snare", () => Hit("38", 0.45).Above(170) * 0.8 + Noise(0.24).Above(1800).Below(8000).Struck() * 0.9),
        new("hi-hat", () => Hit("46", 0.4).Below(7000)),
        new("tom", () => Hit("50", 0.6).Above(220).Overdriven(2.5)),
        new("cymbal", () => Hit("49", 1.8).Below(7000)),
        new("cowbell", () => Hit("56", 0.45)),
        new("clap", () => Hit("39", 0.4)),
        new("maracas", () => Series(0.13, [1, 0.6, 0.9], force => Noise(0.12).Around(4200, 1.5).Shape(Contour.Glide(0.2, 1, 0.3, 0.1, 0).Wander(40, 0.4)) * force)),
        new("bongos", () => Drums.Play("60 60 61 - 60 61", 0.11).InRoom()),
        new("drum-roll", () => Drums.Play(string.Concat(Enumerable.Repeat("38 ", 26)), step => step * 0.045, step => 2 * step - 55 - step % 2 * 6) * 0.7 + Hit("36+49", 1.3).Below(7000).At(1.2)),
    ];

    private static Wave Hit(string keys, double seconds) => Drums.Play(keys, seconds).InRoom(0.2, 0.4).Damped(seconds);
}
