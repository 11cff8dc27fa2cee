using Tool.Sounds.Synthesis;
using static Tool.Sounds.Synthesis.Contour;
using static Tool.Sounds.Synthesis.Sources;
using static Tool.Sounds.Synthesis.Workshop;

namespace Tool.Sounds.Library;

internal static class VehicleSounds
{
    public static Sound[] All =>
    [
        new("horn", () => Horn(0.17).Then(Horn(0.4), 0.08).InRoom(0.1)),
        new("engine", () => Servo(0.4, Glide(130, 170).Wobble(3, 0.2)).Chop(8, 1.5) * 0.8 + Motor(1.6, [18, 70, 52, 30, 26, 25, 25]).At(0.35)),
        new("race-car", () => PassBy(1.5, [430, 440, 445, 440, 300, 272, 268, 266]).Above(1200).Below([2500, 8000, 1500]).Shape([0.3, 0.4, 0.65, 1, 0.8, 0.3, 0.12, 0])),
        new("brakes", () => Squeal(0.85, Glide(1250, 1180, 1100, 900).Wander(60, 0.035)) + Board(110).At(0.8) * 0.6),
        new("truck", () => Horn(0.3, 175, 220).Then(Horn(0.8, 175, 220), 0.09).InRoom(0.2, 0.7)),
        new("reversing", () => Beep(0.28, 1046.5).Repeat(3, 0.55) + Motor(1.6, 24) * 0.2) { Tuning = "C6" },
        new("siren", () => Series(0.42, [440, 587.3, 440, 587.3], pitch => Saw(0.43, pitch).Through(2, 900, 1700).Fade(0.015, 0.02)).InRoom(0.2)) { Tuning = "A4 D5" },
        new("train", () => Series(0.17, [1, 0.5, 0.7, 0.5, 1, 0.5, 0.7, 0.5, 0.9, 0.4, 0.6, 0.3], Chuff) * 0.7 + SteamWhistle(0.28).Then(SteamWhistle(0.75), 0.1).At(0.6)),
        new("helicopter", () => (Noise(2.2).Through(1, 600, 300, 1500).Above(200).Chop([10, 13, 13.5, 13], 6) + Saw(2.2, [80, 104, 108, 104]).Around(450) * 0.15 + Sine(2.2, [1500, 1900, 1950]) * 0.012).Fade(0.15, 0.6)),
        new("rocket", () => (Noise(2.4).Below([250, 700, 1300, 1900]) + Crackle(2.4, 300).Below(1400) * 0.6).Overdriven(2).Shape([0.5, 1, 1, 0.7, 0.3, 0]).Fade(0.08, 0)),
    ];

    /// <summary>Two reeds, a third apart.</summary>
    public static Wave Horn(double seconds, double low = 392, double high = 494) =>
        (Saw(seconds, low) + Saw(seconds, high)).Overdriven(2).Through(2, low * 2.2, low * 5).Fade(0.012, 0.04);

    private static Wave Squeal(double seconds, Contour pitch) =>
        (Saw(seconds, pitch).Below(2600) + Saw(seconds, pitch * 1.13).Below(2600) * 0.4 + Noise(seconds).Around(900) * 0.6).Fade(0.08, 0.12).Full();

    private static Wave PassBy(double seconds, Contour rate)
    {
        var firing = rate.Wander(60, 0.012);
        return (Saw(seconds, firing) + Saw(seconds, firing * 0.5) * 0.7 + Noise(seconds).Around(2500, 0.6).Chop(firing, 2) * 0.3).Through(1.2, 1700, 900, 3400).Overdriven(2.5);
    }

    private static Wave Chuff(double force) => Noise(0.16).Around(700 + 500 * force, 0.8).Fade(0.012, 0.14) * force;

    private static Wave SteamWhistle(double seconds) => Series(0, [440, 523, 659], pitch => Whistle(seconds, Glide(0.93, 1, 1, 1, 0.98) * pitch).Overdriven(2.5).Shape([0.6, 1, 1, 0.6])).Full();
}
