using System.Globalization;

namespace Tool.Sounds.Music;

/// <summary>
/// Reads music that is written in even steps, a word for each: <c>C4</c> (the middle C), <c>F#4</c>, <c>Bb3</c> or a key's
/// number begins a note, <c>C4+E4</c> two at once, <c>.</c> holds on, and <c>-</c> is silent. <c>|</c> ends a bar and takes no time.
/// </summary>
internal static class Notes
{
    private const string Letters = "C D EF G A B";

    public static string[] Steps(string text) => text.Split([' ', '\n', '|'], StringSplitOptions.RemoveEmptyEntries);

    public static string[] Bars(string text) => text.Split('|', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    public static IEnumerable<(int Step, int Steps, int[] Keys)> Read(string text)
    {
        var steps = Steps(text);
        return from step in Enumerable.Range(0, steps.Length)
               where steps[step] is not ("." or "-")
               select (step, 1 + steps.Skip(step + 1).TakeWhile(word => word == ".").Count(), Array.ConvertAll(steps[step].Split('+'), Key));
    }

    public static int Key(string note) =>
        char.IsDigit(note[0]) ? int.Parse(note, CultureInfo.InvariantCulture) : Semitone(note[..^1]) + 12 * (note[^1] - '0' + 1);

    /// <summary>How far above C a name without its octave lies.</summary>
    public static int Semitone(string name) => (Letters.IndexOf(name[0]), name[1..]) switch
    {
        ( >= 0 and var natural, "") => natural,
        ( >= 0 and var natural, "#") => natural + 1,
        ( >= 0 and var natural, "b") => natural - 1,
        _ => throw new FormatException($"\"{name}\" is no note. Write a letter from A to G, and # or b if it needs one."),
    };

    public static double Hertz(string note) => 440 * Math.Pow(2, (Key(note) - 69) / 12.0);

    public static double[] Pitches(string notes) => Array.ConvertAll(Steps(notes), Hertz);
}
