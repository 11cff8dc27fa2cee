using Tool.Sounds.Synthesis;
using static Tool.Sounds.Music.Instrument;
using static Tool.Sounds.Synthesis.Sources;
using static Tool.Sounds.Synthesis.Workshop;

namespace Tool.Sounds.Interface;

/// <summary>What a child has earned. The first, second and third of a kind climb the chord of C major.</summary>
internal static class RewardSounds
{
    public static Sound[] All =>
    [
        new("FirstActivityUnlock", () => Cheer("G4 A4 C5", "C6")) { Tuning = "C6" },
        new("SecondActivityUnlock", () => Unlock("C5 D5 E5", "E6")) { Tuning = "E6" },
        new("ThirdActivityUnlock", () => Unlock("C5 E5 G5", "G6")) { Tuning = "G6" },
        new("FirstKeyActivityJump", () => Jump(262)),
        new("SecondKeyActivityJump", () => Jump(330)),
        new("ThirdKeyActivityJump", () => Jump(392)),
        new("ActivityBrickUnlock", () => Brick() * 0.6 + Celesta.Play("C5 E5 G5 A5 C6 E6", 0.065).At(0.03).InRoom(0.25, 0.9)),
        new("PadlockOpen", () => Metal(1150, 0.06) * 0.5 + (Metal(780, 0.22) + Wood(390) * 0.7).At(0.1) + Bell(1046.5, 0.7).At(0.22) * 0.4),
        new("FreeplayBricksUnlockLaunch3", () => Launch(3, 0.3)),
        new("FreeplayBricksUnlockLaunch10", () => Launch(10, 0.8)),
        new("FreeplayBricksUnlockLand3", () => Land(3, 0.3)),
        new("FreeplayBricksUnlockLand10", () => Land(10, 0.8)),
    ];

    // The tape comes off first. An activity that is the first of its theme has none.
    private static Wave Unlock(string run, string top) => Noise(0.2).Around([1100, 2200], 1.2).Chop([70, 170], 3).Fade(0.03, 0.04) * 0.5 + Cheer(run, top).At(0.17);

    private static Wave Cheer(string run, string top) => (Marimba.Play(run, 0.08) + Glockenspiel.Play(top).At(0.24) * 0.5).InRoom(0.2, 0.8);

    private static Wave Jump(double pitch) =>
        Whistle(0.2, Contour.Glide(1, 1.6, 2).Wobble(4, 0.02) * pitch) * 0.6 + Wood(2 * pitch, 0.2).At(0.22);

    private static Wave Launch(int bricks, double seconds) =>
        Series(seconds / bricks, [.. Enumerable.Range(0, bricks).Select(brick => 330 * Math.Pow(2, (double)brick / bricks))], pitch => Bubble(pitch, 0.15))
        + Swish(seconds + 0.2, [500, 1800]) * 0.25;

    private static Wave Land(int bricks, double seconds) =>
        Scatter(bricks, seconds, size => Brick(size) + Board(170 + 70 * size) * 0.5 + Brick(size).At(0.05) * 0.3);
}
