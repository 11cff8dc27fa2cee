using Tool.Sounds.Music;
using Tool.Sounds.Synthesis;
using static Tool.Sounds.Synthesis.Contour;
using static Tool.Sounds.Synthesis.Sources;
using static Tool.Sounds.Synthesis.Workshop;

namespace Tool.Sounds.Library;

/// <summary>A friendly robot. It says what it means by the tune of its voice, so that it needs no translating.</summary>
internal static class RobotSounds
{
    private static readonly Throat Voice = new(Smallness: 1.15, Breath: 0, Waver: 0);

    public static Sound[] All =>
    [
        new("hello", Hello),
        new("yes", () => Say("aa", 0.14, 220).Then(Huff("a")).Then(Say("aa", 0.26, [294, 330, 349]))),
        new("no", () => Say("naa", 0.2, [220, 208]).Then(Say("aa", 0.28, [165, 147]), 0.08)),
        new("question", () => Huff("a").Then(Say("aäe", 0.45, [175, 175, 230, 370])).Then(Beep(0.12, [880, 1320]) * 0.4, 0.04)),
        new("laugh", () => Series(0.17, [349, 330, 311, 277, 262, 233], pitch => Huff("a").Then(Say("aa", 0.1, [pitch * 1.06, pitch])))),
        new("uh-oh", () => Say("aa", 0.17, 311).Then(Say("oou", 0.45, [247, 233, 220]), 0.1)),
        new("thinking", () => Series(0.085, Notes.Pitches("C5 A5 E5 C6 G5 D5 A5 E5 D6 G5 C5 E5"), pitch => Beep(0.06, pitch)).Then(Bell(1318.5, 0.6), 0.1)),
        new("hooray", () => Say("iuu", 0.22, [262, 330]).Then(Huff("u")).Then(Say("uuuu", 0.55, Glide(440, 523, 494, 392).Wobble(5, 0.02))) + Arpeggio("C5 E5 G5 C6").At(0.8) * 0.5),
        new("wake-up", () => Saw(0.8, [131, 196, 330, 523]).Below([900, 2600], 3).Chop([8, 26], 1).Fade(0.03, 0.05).Then(Arpeggio("C5 G5 C6") * 0.7)),
        new("sleep", () => (Arpeggio("C6 G5") * 0.6).Then(Saw(1.2, [392, 200, 95, 45]).Below([2400, 900, 200], 3).Chop([24, 5], 1).Fade(0.01, 0.5))),
    ];

    public static Wave Hello() => Huff("e").Then(Say("eel", 0.19, [294, 311])) + Say("loouu", 0.45, [392, 392, 330, 311]).At(0.21);

    // A little ring modulation and a short echo put the voice into a tin.
    private static Wave Say(string letters, double seconds, Contour pitch)
    {
        var voice = Voice.Say(letters, seconds, pitch);
        return (voice + voice * Sine(seconds, 62) * 0.5 + voice.At(0.006) * 0.4).Full();
    }

    private static Wave Huff(string mouth) => (Voice with { Breath = 1 }).Say(mouth, 0.06, 200) * 0.3;

    private static Wave Arpeggio(string notes) => Series(0.09, Notes.Pitches(notes), pitch => Beep(0.1, pitch));
}
