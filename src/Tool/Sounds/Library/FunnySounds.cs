using Tool.Sounds.Music;
using Tool.Sounds.Synthesis;
using static Tool.Sounds.Synthesis.Contour;
using static Tool.Sounds.Synthesis.Sources;
using static Tool.Sounds.Synthesis.Workshop;

namespace Tool.Sounds.Library;

internal static class FunnySounds
{
    private static readonly Throat Child = new(Smallness: 1.3, Breath: 0.1);

    public static Sound[] All =>
    [
        new("boing", () => Saw(0.9, Glide(105, 165, 180, 185).Wobble(11, [0.16, 0.04])).Below(Glide(500, 1300, 1100, 800).Wobble(11, 0.35), 6).Shape([1, 0.7, 0.3, 0.1, 0])),
        new("pop", () => (Noise(0.09).Around(1200, 0.6).Struck() + Bubble(380, 0.12) * 0.7).InRoom(0.15, 0.25)),
        new("whistle-up", () => Whistle(0.8, Glide(480, 700, 1150, 1750).Wobble(6, 0.012))),
        new("whistle-down", () => Whistle(0.9, Glide(1750, 1200, 720, 420).Wobble(6, 0.012)).Then(Board(130))),
        new("raspberry", () => (Noise(0.85).Through(1.5, 900, 2100).Chop(Glide(62, 48, 44, 40, 52, 30).Wander(45, 0.2), 3) + Saw(0.85, Glide(125, 96, 88, 80, 104, 60).Wander(45, 0.2)).Above(250).Below([1500, 900, 1200, 700], 2) * 0.6).Overdriven(2).Shape(Glide(1, 1, 0.8, 0.5).Wander(25, 0.35)).Fade(0.01, 0.08)),
        new("squeak", () => Squeak(0.2, [900, 1450, 1550, 1350]).Then(Squeak(0.26, [1500, 1300, 850]) * 0.7, 0.07)),
        new("burp", () => new Throat(Smallness: 0.95, Rasp: 0.6).Say("oaarrom", 0.7, [95, 78, 84, 66, 52])),
        new("hiccup", () => ((Child with { Breath = 1 }).Say("i", 0.04, 200) * 0.3).Then(Child.Say("ei", 0.09, [380, 720, 800])).Then(Wood(1300, 0.025) * 0.3, 0.025).Repeat(2, 0.65)),
        new("sneeze", Sneeze),
        new("wah-wah", () => Series(0.4, Notes.Pitches("Bb3 A3 Ab3"), pitch => Trombone(0.37, pitch, [350, 1500, 600])).Then(Trombone(1.1, Glide(196, 196, 192).Wobble(6, [0, 0.03]), Glide(400, 1400, 1100, 800, 400).Wobble(6, 0.25)), 0.03)),
    ];

    private static Wave Squeak(double seconds, Contour pitch) => (Saw(seconds, pitch.Wander(14, 0.02)).Around(2200, 1.5) + Noise(seconds).Around(2500) * 0.12).Fade(0.02, 0.05);

    private static Wave Sneeze()
    {
        var gasp = Child with { Breath = 0.3 };
        var blast = Noise(0.24).Through(1.2, 2600, 4500).Fade(0.004, 0.14) + Child.Say("iuu", 0.26, [480, 400, 270]).At(0.13) * 0.3;
        return (gasp.Say("aa", 0.26, [290, 340]) * 0.4).Then(gasp.Say("aaä", 0.42, [330, 400, 480]) * 0.6, 0.14).Then(blast, 0.12);
    }

    private static Wave Trombone(double seconds, Contour pitch, Contour mute) => Saw(seconds, pitch.Wander(12, 0.004)).Below(mute, 3.5).Fade(0.03, seconds / 4);
}
