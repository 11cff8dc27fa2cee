using Tool.Sounds.Synthesis;
using static Tool.Sounds.Synthesis.Contour;
using static Tool.Sounds.Synthesis.Sources;
using static Tool.Sounds.Synthesis.Workshop;

namespace Tool.Sounds.Library;

internal static class AnimalSounds
{
    public static Sound[] All =>
    [
        new("dog", () => Series(0.33, [430, 400], Bark).InRoom(0.15, 0.4)),
        new("bird", () => Series(0.2, [1, 1.05], Tweet).Then(Sine(0.055, [3700, 2500]).Fade(0.01, 0.02).Repeat(6, 0.075), 0.1).Then(Tweet(1.1), 0.08).InRoom()),
        new("frog", () => Croak(0.17, [52, 70]).Then(Croak(0.2, [95, 75]), 0.05).Repeat(2, 0.7)),
        new("owl", () => Hoot(0.4).Then(Hoot(0.13), 0.3).Then(Hoot(0.7).Chop(11, 0.5), 0.07).InRoom(0.3, 0.9)),
        new("cow", () => new Throat(Smallness: 0.85, Rasp: 0.1).Say("muuooooou", 1.4, [120, 145, 165, 168, 162, 150, 110]).InRoom(0.1)),
        new("sheep", () => new Throat(Smallness: 1.15, Rasp: 0.2).Say("määäääe", 1, Glide(270, 320, 310, 300, 270).Wobble(9, 0.05)).Chop(9, 1.1)),
        new("duck", () => Series(0.27, [250, 240, 222], pitch => new Throat(Smallness: 1.5, Rasp: 0.3).Say("wäää", 0.19, [pitch * 0.9, pitch * 1.05, pitch * 0.8]).Above(800).Overdriven(2))),
        new("bee", () => (Saw(1.3, Glide(215, 250, 228, 262, 235, 205).Wander(60, 0.05)) + Saw(1.3, Glide(222, 246, 236, 255, 242, 212).Wander(70, 0.05)) * 0.7 + Noise(1.3).Around(2600).Chop(230, 2) * 0.5).Through(1.3, 1500, 700, 3000).Shape([0.25, 1, 0.6, 1, 0.5, 0])),
        new("dragon", () => (Roar(0.7, 1) + Roar(1, 1.52) * 0.6).Overdriven(2).Below(3000).InRoom(0.3, 0.9)),
        new("wings", () => Series(0.42, [1, 0.9, 1, 0.8], force => (Swish(0.3, [250, 900, 300]) + Noise(0.16).Below(260).Fade(0.02, 0.13).At(0.15)) * force)),
    ];

    private static Wave Bark(double pitch) =>
        new Throat(Smallness: 1.1, Breath: 0.22, Rasp: 0.45).Say("oaaou", 0.19, [pitch * 0.7, pitch * 1.15, pitch, pitch * 0.55]).Shape([1, 1, 0.6, 0.3]).Overdriven(2);

    private static Wave Tweet(double height) => Sine(0.13, Glide(2100, 3300, 3500, 2700) * height).Fade(0.025, 0.04);

    private static Wave Croak(double seconds, Contour rate) => Saw(seconds, [420, 520]).Through(4, 900, 1900).Chop(rate, 5).Fade(0.02, 0.04);

    private static Wave Hoot(double seconds) => (Whistle(seconds, [370, 425, 420, 405, 365]) + Whistle(seconds, [740, 850, 840, 810, 730]) * 0.3 + Noise(seconds).Around(900, 2).Fade(0.05, seconds / 2) * 0.12).Below(1800);

    public static Wave Roar(double smallness, double height) =>
        new Throat(smallness, Breath: 0.25, Rasp: 0.9).Say("rroaaaaor", 1.7, Glide(62, 100, 128, 115, 88, 55) * height).Chop([22, 34, 20], 0.9);
}
