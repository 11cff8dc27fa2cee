using Tool.Sounds.Synthesis;
using static Tool.Sounds.Synthesis.Contour;
using static Tool.Sounds.Synthesis.Sources;
using static Tool.Sounds.Synthesis.Workshop;

namespace Tool.Sounds.Library;

internal static class NatureSounds
{
    public static Sound[] All =>
    [
        new("wind", () => Wind(2.8, Glide(330, 560, 450, 760, 520, 340).Wander(14, 0.06))),
        new("rain", () => (Noise(2.5).Around(2400, 0.5) * 0.35 + Crackle(2.5, 450).Around(2600, 1.2) + Scatter(26, 2.4, size => Bubble(900 + 1300 * size, 0.035)) * 0.3).Fade(0.35, 0.6)),
        new("thunder", Thunder),
        new("waves", () => Surf(2) + Surf(1.8).At(1.4) * 0.75),
        new("drop", () => (Drip(760) + Drip(980).At(0.42) * 0.7).InRoom(0.25, 0.7)),
        new("fire", () => (Noise(2.3).Below(380).Shape(Glide(1, 1).Wander(25, 0.5)) * 0.22 + Crackle(2.3, 45).Through(3, 1500, 2900).Overdriven(3) + Noise(2.3, 1).Around(2800) * 0.04).Fade(0.25, 0.5)),
        new("bubbles", () => Scatter(22, 1.4, size => Bubble(260 + 600 * size * size, 0.16 - 0.08 * size)).InRoom()),
        new("ice", () => (Crackle(0.5, [20, 60, 500]).Through(5, 1300, 2700).Overdriven(3) + (Board(140) * 0.5 + Sine(0.35, [2200, 700, 380, 260]).Struck() * 0.7).At(0.48) + Shards().At(0.55) * 0.5).InRoom(0.25, 0.8)),
        new("snow", () => Series(0.45, [0.27, 0.3, 0.26, 0.31], Footstep)),
        new("storm", () => Wind(3, Glide(500, 950, 700, 1250, 850, 1050, 480).Wander(26, 0.08)) + Noise(3).Around([600, 1800, 900, 2200, 700], 0.6).Fade(0.6, 1) * 0.6),
    ];

    // Gusts are louder the higher they howl.
    private static Wave Wind(double seconds, Contour pitch) =>
        (Noise(seconds).Around(pitch, 14) + Noise(seconds, 1).Around(pitch * 1.6, 12) * 0.35 + Noise(seconds, 2).Below(pitch) * 0.3).Shape(pitch).Fade(0.15, 0.8).Full();

    private static Wave Thunder()
    {
        var crack = Crackle(0.6, [2500, 300]).Below([3500, 900]).Fade(0.005, 0.5);
        var claps = Scatter(7, 2, chance => Noise(1.4, (int)(1e4 * chance)).Below([500 + 900 * chance, 260, 180]).Struck().Fade(0.03 + 0.12 * chance, 0)).Shape([1, 0.9, 0.6, 0.3]);
        return (crack * 0.7 + claps.Overdriven(2)).InRoom(0.2, 1);
    }

    private static Wave Surf(double seconds) => Noise(seconds).Below([1000, 1600, 2600, 2300, 2800, 3200]).Shape([0.3, 0.8, 1, 0.45, 0.18, 0]).Fade(0.08, 0);

    private static Wave Drip(double pitch) => Noise(0.006).Around(3000) * 0.2 + Bubble(pitch, 0.13).At(0.015);

    private static Wave Shards() => Scatter(10, 0.6, size => Metal(1700 + 1200 * size, 0.16)).Fade(0, 0.4);

    private static Wave Footstep(double seconds) =>
        (Crackle(seconds, [500, 1600, 300]).Through(2, 900, 1900).Chop([35, 70], 1.5).Overdriven(2) + Noise(seconds).Below(220) * 0.12).Fade(0.04, 0.12);
}
