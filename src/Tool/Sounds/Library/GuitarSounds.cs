using Tool.Sounds.Music;
using Tool.Sounds.Synthesis;
using static Tool.Sounds.Music.Instrument;
using static Tool.Sounds.Synthesis.Contour;

namespace Tool.Sounds.Library;

/// <summary>All in C major, so that any note goes with the chords.</summary>
internal static class GuitarSounds
{
    public static Sound[] Scale =>
    [
        Note("do", "C4"), Note("re", "D4"), Note("mi", "E4"), Note("fa", "F4"), Note("sol", "G4"), High("la", "A4"), High("ti", "B4"), High("high-do", "C5"),
    ];

    public static Sound[] Chords =>
    [
        Chord("c-major", "C3 E3 G3 C4 E4"),
        Chord("d-minor", "D3 A3 D4 F4"),
        Chord("e-minor", "E2 B2 E3 G3 B3 E4"),
        Chord("f-major", "F2 C3 F3 A3 C4 F4"),
        Chord("g-major", "G2 B2 D3 G3 B3 G4"),
        Chord("a-minor", "A2 E3 A3 C4 E4"),
        new("rock", () => Amplified(RockGuitar.Play("C3+G3+C4", 1.4))) { Tuning = "C3 G3" },
        new("riff", () => Amplified(RockGuitar.Play("A2+E3 - A2+E3 C3+G3 - A2+E3 D3+A3 . C3+G3 - A2+E3 . . . .", 0.13))),
        new("slide", () => Amplified(LeadGuitar.Play("C4", 2.4).Lasting(2.4).Bend([0.5, 0.6, 1, 1, 1, 1, 1]).Lasting(1.4))),
        new("solo", () => Amplified(LeadGuitar.Play("A3 C4 D4 E4 G4 E4 G4 A4 C5 A4 G4", 0.1) + LeadGuitar.Play("A4", 1).Bend(Glide(1, 1).Wobble(7, [0, 0.03])).At(1.1))),
    ];

    private static Sound Note(string name, string note) => new(name, () => Plucked(note, 0.9)) { Tuning = note };

    // The font's own strings sound duller from A4 on, so these are the string of G4, sped up.
    private static Sound High(string name, string note) => new(name, () => SteelGuitar.Play("G4", 1.4).Bend(Notes.Hertz(note) / Notes.Hertz("G4")).InRoom(0.12).Damped(0.9)) { Tuning = note };

    private static Sound Chord(string name, string notes) => new(name, () => Plucked(notes.Replace(' ', '+'), 1.4)) { Tuning = notes };

    private static Wave Plucked(string notes, double seconds) => SteelGuitar.Play(notes, seconds).InRoom(0.12).Damped(seconds);

    private static Wave Amplified(Wave wave) => wave.Below(4500).Fade(0, 0.6).InRoom(0.2, 0.6);
}
