using static Tool.Sounds.Synthesis.Sources;

namespace Tool.Sounds.Synthesis;

/// <summary>A voice: buzzing folds and breath, through a mouth whose three formants glide from letter to letter.</summary>
/// <param name="Smallness">1 is a grown man's mouth; a cat's is nearly half as long, so it has 1.8.</param>
/// <param name="Breath">From 0 for a clean tone to 1 for a whisper.</param>
/// <param name="Rasp">From 0 to 1: how unevenly the folds close.</param>
/// <param name="Waver">By what share the pitch strays. Only a machine has 0.</param>
internal sealed record Throat(double Smallness, double Breath = 0.04, double Rasp = 0, double Waver = 0.012)
{
    private static readonly Dictionary<char, (double First, double Second, double Third, double Opening)> Mouths = new()
    {
        ['i'] = (290, 2250, 3000, 0.65),
        ['e'] = (500, 1850, 2500, 0.9),
        ['ä'] = (680, 1700, 2400, 1),
        ['a'] = (760, 1150, 2450, 1),
        ['o'] = (500, 850, 2400, 0.85),
        ['u'] = (320, 750, 2250, 0.55),
        ['l'] = (340, 1100, 2750, 0.45),
        ['r'] = (460, 1250, 1650, 0.7),
        ['w'] = (290, 610, 2150, 0.3),
        ['m'] = (250, 1050, 2200, 0.2),
        ['n'] = (250, 1600, 2600, 0.25),
    };

    public Wave Say(string letters, double seconds, Contour pitch)
    {
        var mouths = letters.Select(letter => Mouths[letter]).ToArray();
        Contour[] formants =
        [
            [.. mouths.Select(mouth => mouth.First)], [.. mouths.Select(mouth => mouth.Second)], [.. mouths.Select(mouth => mouth.Third)], 3500, 4500,
        ];

        // Lips give off high pitches better than low ones.
        var voice = Folds(seconds, pitch).Filter(1800 * Smallness, 0.5, (low, band, high) => 0.14 * low + 1.14 * band + high);
        for (var i = 0; i < formants.Length; i++)
            voice = voice.Below(formants[i] * Smallness, formants[i] * (1.0 / (120 + 50 * i)));
        return Evened(voice).Shape([.. mouths.Select(mouth => mouth.Opening)]).Fade(Math.Min(0.04, seconds / 8), seconds / 4).Full();
    }

    // An overtone that passes a formant would jump out; how loud the voice is should follow from the mouth's opening alone.
    private static Wave Evened(Wave voice)
    {
        var power = (voice * voice).Below(14, 0.5).Backwards().Below(14, 0.5).Backwards();
        return Wave.Of(voice.Length, i => voice[i] / Math.Sqrt(Math.Abs(power[i]) + 0.01));
    }

    private Wave Folds(double seconds, Contour pitch)
    {
        var buzz = Saw(seconds, pitch.Wander((int)(seconds * 45), Waver + 0.06 * Rasp));
        var rattle = buzz * Noise(seconds, 1).Below(90) * (2.5 * Rasp);
        return (buzz + rattle) * (1 - Breath) + Noise(seconds).Above(300) * (2 * Breath);
    }
}
