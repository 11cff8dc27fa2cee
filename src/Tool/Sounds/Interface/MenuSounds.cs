using Tool.Sounds.Synthesis;
using static Tool.Sounds.Music.Instrument;
using static Tool.Sounds.Synthesis.Sources;
using static Tool.Sounds.Synthesis.Workshop;

namespace Tool.Sounds.Interface;

/// <summary>Buttons, panels and boxes. Notes come from C, D, E, G and A, which go with all of the music.</summary>
internal static class MenuSounds
{
    /// <summary>Heard so often that each is played a little higher or lower every time.</summary>
    public static Sound[] Handling =>
    [
        new("Button", () => Wood(587) + Board(240) * 0.45),
        new("ButtonForward", () => Wood(523) * 0.8 + Wood(784, 0.16).At(0.07)),
        new("ButtonBack", () => Wood(659) * 0.8 + Wood(440, 0.16).At(0.07)),
        new("ButtonDisabled", () => (Board(300) + Board(260).At(0.11) * 0.8).Below(1200)),
        new("TransitionSwoosh", () => Swish(0.55, [350, 1300, 1500, 500])),
        new("CardboardIn", () => Slide(0.4, [450, 800, 1100]) * 0.6 + Board(180).At(0.36)),
        new("CardboardOut", () => Board(230) * 0.5 + Slide(0.42, [1100, 800, 420]).At(0.03)),
        new("CardboardPan", () => Slide(0.38, [600, 950, 650])),
        new("CardboardOpen", () => Board(250) * 0.6 + Paper(0.3, [900, 1700]).At(0.04) * 0.7 + Series(0.12, [210, 280], Board).At(0.28) * 0.7),
        new("CardboardClose", () => Paper(0.22, [1600, 800]) * 0.5 + Board(340).At(0.16) * 0.5 + Board(240).At(0.29)),
        new("MenuIn", () => Slide(0.22, [600, 1400]) * 0.6 + Wood(659).At(0.18)),
        new("MenuOut", () => Slide(0.22, [1400, 600]) * 0.6 + Wood(440).At(0.18)),
        new("BuildingInstructionsForward", () => Paper(0.2, [1000, 2000]) * 0.7 + Brick(0.5).At(0.16)),
        new("BuildingInstructionsBack", () => Brick(0.9) * 0.8 + Paper(0.22, [1900, 900]).At(0.02) * 0.7),
    ];

    public static Sound[] Signals =>
    [
        new("ActivitySelectionEnter", () => (Marimba.Play("G4 C5 E5 G5", 0.07) + Swish(0.4, [500, 1600]) * 0.15).InRoom()),
        new("TurnOnCodeCanvas", () => Wood(784, 0.05) * 0.6 + Kalimba.Play("C4 G4 C5 E5", 0.06).At(0.04).InRoom()),
        new("TurnOffCodeCanvas", () => Wood(587, 0.05) * 0.6 + Kalimba.Play("E5 C5 G4 C4", 0.06).At(0.04).InRoom()),
        new("BigPlay", () => Board(220) * 0.5 + Marimba.Play("C5+E5+G5").At(0.28).InRoom()) { Tuning = "C5 E5 G5" },
        new("HardwareConnected", () => (Marimba.Play("C5 E5 G5 C5+C6", 0.1) + Glockenspiel.Play("- - - C6 .", 0.1) * 0.3).InRoom(0.2, 0.8)) { Tuning = "C6" },
        new("ShareProject", () => Paper(0.25, 1400) * 0.5 + Swish(0.7, [500, 900, 2400]).At(0.15) * 0.5 + Harp.Play("C5 D5 E5 G5 A5 C6", 0.06).Damped(1.6).At(0.35).InRoom(0.25, 0.8)),
        new("GateInitial", () => Metal(330, 0.2) * 0.5 + Board(250) + Series(0.09, [330, 350, 370, 392, 415, 440], pitch => Wood(pitch, 0.07)).At(0.2) * 0.45),
        new("GateRattle", () => Scatter(18, 1, size => Wood(280 + 260 * size, 0.08)).Fade(0, 0.4) + Slide(1.15, [350, 520, 560, 420]) * 0.6),
        new("GateSmokeFizzle", () => Noise(0.25).Below(500).Struck() + Steam(0.8).Below(3000) * 0.45 + Crackle(0.8, [160, 10]).Around(2200).Fade(0, 0.4) * 0.4),
        new("GateFinish", () => Board(120) + Board(160).At(0.1) * 0.4 + Harp.Play("C4+G4+C5+E5+G5 . . .").Damped(1.8).At(0.08).InRoom(0.25, 0.9) * 0.8),
    ];

    /// <summary>A patient call, again and again; the silence after it belongs to it.</summary>
    public static Sound Waiting => new("HardwareWaitConnect", () => [Kalimba.Play("G4 - D5", 0.14).InRoom(0.3, 1).Lasting(2.4).Fade(0.001, 0.5)]);
}
