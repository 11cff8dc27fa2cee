using Tool.Sounds.Synthesis;
using static Tool.Sounds.Synthesis.Contour;
using static Tool.Sounds.Synthesis.Sources;
using static Tool.Sounds.Synthesis.Workshop;

namespace Tool.Sounds.Library;

internal static class CatSounds
{
    private static readonly Throat Cat = new(Smallness: 1.8, Breath: 0.03, Rasp: 0.06);

    public static Sound[] All =>
    [
        new("meow", Meow),
        new("kitten", () => Mew(0.32, 1050).Then(Mew(0.42, 1150), 0.16)),
        new("hungry", () => Cat.Say("meau", 0.4, [560, 740, 640]).Then(Cat.Say("mieäaaaou", 1.2, Glide(540, 760, 840, 800, 740, 520).Wobble(8, 0.012)), 0.12)),
        new("happy", () => Trill().Then(Cat.Say("mea", 0.25, [620, 760, 900]), 0.04)),
        new("purr", () => Purr().Then(Purr(), 0.05)),
        new("hiss", () => (Noise(0.03).Around(1500).Struck() * 0.8 + (Noise(0.6).Filter([1900, 3300, 2600, 1700], 3, (_, band, _) => band).Full() + Noise(0.6, 1).Through(3, 5200, 4000) * 0.5).Shape([0.3, 1, 0.85, 0.4, 0]).Fade(0.05, 0).At(0.02))),
        new("angry", () => (Cat with { Rasp = 0.45, Breath = 0.1 }).Say("mrroaääaou", 1.5, Glide(230, 270, 420, 600, 560, 300).Wobble(9, 0.025))),
        new("eating", () => Series(0.3, [1500, 1900, 1300, 1700], Crunch).Then(Cat.Say("nam", 0.3, [480, 540, 440]) * 0.4, 0.08)),
        new("drinking", () => Series(0.21, [620, 700, 590, 740, 660, 610], pitch => Noise(0.05).Around([1400, 2800], 3).Fade(0.01, 0.03) * 0.5 + Bubble(pitch, 0.08).At(0.035))),
        new("snoring", () => Noise(0.9).Through(4, 330, 800, 1500).Chop([26, 36, 32], 5).Fade(0.2, 0.15).Then(Whistle(0.8, [1250, 1150, 760]).Fade(0.15, 0.4) * 0.2, 0.15)),
    ];

    public static Wave Meow() => Cat.Say("mieäaaou", 0.85, [500, 660, 740, 720, 620, 470]);

    /// <summary>The rolled greeting with a closed mouth.</summary>
    public static Wave Trill() => Cat.Say("mrru", 0.35, [380, 440, 620]).Chop(27, 1.6);

    /// <summary>Out, and a little slower and softer in again.</summary>
    public static Wave Purr() => Rumble(0.85, 27, 260).Then(Rumble(0.6, 23, 340) * 0.6, 0.04);

    private static Wave Rumble(double seconds, double rate, double pitch) =>
        (Noise(seconds).Through(1.5, pitch * 1.6, pitch * 3.5).Chop(rate, 3) + Saw(seconds, rate).Around(pitch * 1.2, 2) * 0.7).Above(200).Fade(0.1, 0.12).Full();

    private static Wave Mew(double seconds, double pitch) => (Cat with { Smallness = 2.2 }).Say("mieeu", seconds, Glide(0.85, 1.05, 1, 0.8) * pitch);

    private static Wave Crunch(double pitch) => (Crackle(0.16 + pitch / 1e5, [900, 200]).Around(pitch, 1.2).Fade(0.005, 0.1) + Board(170) * 0.25).Overdriven(2);
}
