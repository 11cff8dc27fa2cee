using Tool.Sounds.Synthesis;
using static Tool.Sounds.Music.Instrument;
using static Tool.Sounds.Music.Notes;
using static Tool.Sounds.Synthesis.Contour;
using static Tool.Sounds.Synthesis.Sources;
using static Tool.Sounds.Synthesis.Workshop;

namespace Tool.Sounds.Library;

internal static class MagicSounds
{
    public static Sound[] All =>
    [
        new("wand", () => (Celesta.Play("C5 E5 G5 C6 D6 E6 G6 A6 C7", 0.05) + Scatter(9, 0.6, size => Bell(2100 + 1500 * size, 0.3)).At(0.35) * 0.15).InRoom(0.35, 1)),
        new("fanfare", () => (Trumpet.Play("G4 G4 G4 C5 . G4 E5 . . . . . .", 0.12) + Trumpet.Play("E4 E4 E4 G4 . E4 G4+C5 . . . . . .", 0.12) * 0.7).InRoom(0.25, 0.8)) { Tuning = "C5 E5" },
        new("treasure", () => Scatter(7, 0.35, size => Metal(1700 + 900 * size, 0.14)) * 0.5 + Series(0.07, Pitches("G5 C6 G6"), pitch => Bell(pitch, 0.8)).At(0.25)) { Tuning = "G5 C6 G6" },
        new("laser", () => Beep(0.22, [2300, 950, 480, 260]).Fade(0, 0.14).Repeat(3, 0.2).InRoom()),
        new("harp", () => Harp.Play("C4 D4 E4 G4 A4 C5 D5 E5 G5 A5 C6 A5 G5 E5 G5 A5 C6 . .", 0.06).InRoom(0.3, 1).Damped(2.6)),
        new("ghost", () => new Throat(Smallness: 1.2, Breath: 0.12).Say("wuuouuw", 1.7, Glide(300, 470, 380, 520, 400, 270).Wobble(10, 0.03)).InRoom(0.5, 1.1)),
        new("gong", Gong),
        new("lullaby", () => Celesta.Play("C4+E5 . G5 E5 F4+A5 . G5 . G4+D5 . E5 D5 C4+C5 . .", 0.2).InRoom(0.25, 0.9)),
    ];

    // Its shimmer blooms only after the stroke.
    private static Wave Gong()
    {
        double[] modes = [1, 1.012, 1.52, 2.02, 2.47, 2.98, 3.63, 4.41, 5.9, 7.7];
        var hum = Body(4.5, 196, [.. modes.Select(mode => (mode, 1 / Math.Sqrt(mode), 1 - mode / 12))]);
        var shimmer = Scatter(30, 0.3, size => Sine(3, 600 + 2400 * size * size).Fade(0.25, 0).Struck());
        return (hum + shimmer * 0.6 + Board(120) * 0.4).InRoom(0.3, 1).Damped(3.2);
    }
}
