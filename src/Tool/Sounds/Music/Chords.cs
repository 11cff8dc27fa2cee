namespace Tool.Sounds.Music;

/// <summary>Writes out an accompaniment from chord names such as <c>C</c>, <c>F#m</c> or <c>G7</c>. Two in a bar share it.</summary>
internal static class Chords
{
    private const int LowestBass = 40;
    private const int LowestVoice = 55;

    /// <param name="pattern">
    /// One bar of <see cref="Notes"/>, with <c>R</c> and <c>F</c> for root and fifth in the bass and <c>1</c> to <c>4</c> for the
    /// voices above. These stay within one octave, so they move by small steps from chord to chord.
    /// </param>
    public static string Played(string chords, string pattern)
    {
        var steps = Notes.Steps(pattern);
        return string.Concat(Notes.Bars(chords).Select(Notes.Steps).Select(bar =>
            string.Join(' ', steps.Select((_, step) => Voiced(steps[step % (steps.Length / bar.Length)], bar[step * bar.Length / steps.Length]))) + " | "));
    }

    private static string Voiced(string step, string chord) => step is "." or "-" ? step : string.Join('+', step.Split('+').Select(voice => Key(voice, chord)));

    private static int Key(string voice, string chord)
    {
        var root = Notes.Semitone(chord.TrimEnd('m', '7'));
        int[] tones = [chord.EndsWith('7') ? 10 : 0, chord.Contains('m') ? 3 : 4, 7];
        var voices = tones.Select(tone => From(LowestVoice, root + tone)).Order().ToArray();
        return voice switch
        {
            "R" => From(LowestBass, root),
            "F" => From(LowestBass, root + 7),
            "4" => voices[0] + 12,
            _ => voices[voice[0] - '1'],
        };
    }

    private static int From(int lowest, int semitone) => lowest + (semitone + 120 - lowest) % 12;
}
