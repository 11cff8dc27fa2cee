using Tool.Sounds.Synthesis;
using static Tool.Sounds.Synthesis.Contour;
using static Tool.Sounds.Synthesis.Sources;
using static Tool.Sounds.Synthesis.Workshop;

namespace Tool.Sounds.Library;

internal static class MachineSounds
{
    public static Sound[] All =>
    [
        new("gears", () => Gears(1.3)),
        new("conveyor", () => (Saw(1.8, [50, 98, 100, 100, 100, 98, 60]).Through(2, 250, 600) * 0.25 + Scatter(22, 1.7, size => Wood(300 + 160 * size, 0.07))).Fade(0.15, 0.3)),
        new("stamp", Stamp),
        new("steam", () => Metal(620, 0.08) * 0.5 + Steam(1.1).At(0.03)),
        new("drill", () => Drill(0.35).Then(Drill(0.9), 0.1)),
        new("saw", () => Series(0.3, [1500, 1050, 1560, 1080, 1620, 1000], Stroke)),
        new("hammer", () => Series(0.32, [880, 930, 1010], pitch => Metal(pitch, 0.35) + Board(170) * 0.8).InRoom()),
        new("alarm", () => Saw(0.34, [380, 560, 660]).Below(1900, 2).Fade(0.02, 0.05).Repeat(3, 0.46).InRoom()),
        new("ding", () => Bell(1318.5, 1.5) + Brick() * 0.3) { Tuning = "E6" },
        new("clock", () => Series(0.42, [1250, 880, 1250, 880], pitch => Wood(pitch, 0.1) + Metal(pitch * 1.4, 0.03).At(0.014) * 0.4).InRoom(0.25, 0.3)),
    ];

    public static Wave Gears(double seconds) =>
        ((Metal(720, 0.05) + Wood(430, 0.06).At(0.06)).Repeat((int)(seconds / 0.125), 0.125) + Servo(seconds, [90, 120, 120, 100]) * 0.18).Full();

    /// <summary>The ram comes down, strikes, and lets off its air.</summary>
    public static Wave Stamp() => (Servo(0.22, [260, 140]) * 0.25).Then(Board(105) + Metal(240, 0.4) * 0.7 + Steam(0.4).Below(3500).At(0.18) * 0.25).InRoom();

    private static Wave Drill(double seconds)
    {
        var speed = Glide(120, 370, 420, 410, 420, 390, 170);
        return (Servo(seconds, speed) + Sine(seconds, speed * 5.3) * 0.2 + Noise(seconds).Around(2400).Chop(speed * 0.25) * 0.3).Fade(0.03, seconds / 5);
    }

    private static Wave Stroke(double pitch) => Noise(0.27).Through(2.5, pitch, pitch * 1.9, 420).Chop([45, 110, 60], 2.5).Fade(0.09, 0.1);
}
