using System.Globalization;

namespace Tool.Course;

/// <summary>
/// A text of the course. Each entry is a line that begins with its word, and has the indented lines below it.
/// What follows "#" is a remark.
/// </summary>
internal sealed class Card
{
    private static readonly string[] Repeatable = ["hint", "briefing", "input"];

    private readonly List<Entry> entries = [];

    /// <param name="words">Those that this kind of text may use.</param>
    public Card(string file, params string[] words)
    {
        File = System.IO.File.Exists(file) ? file : throw new FormatException($"{file} is missing.");
        foreach (var (index, whole) in System.IO.File.ReadAllLines(file).Index())
        {
            var line = new Line(whole.Split('#')[0].Replace("\t", "    ").TrimEnd(), file, index + 1);
            if (line.Words is [])
                continue;

            if (line.Indent > 0)
                (entries.LastOrDefault() ?? throw line.Fault("The first line can't be indented.")).Below.Add(line);
            else if (!words.Contains(line.Words[0]))
                throw line.Fault($"A line begins with one of: {string.Join(", ", words)}.");
            else if (Find(line.Words[0]) is { } first && !Repeatable.Contains(line.Words[0]))
                throw line.Fault($"\"{line.Words[0]}\" stands in line {first.Head.LineNumber} already.");
            else
                entries.Add(new Entry(line));
        }
    }

    public string File { get; }

    public string Folder => Path.GetDirectoryName(File)!;

    public Entry this[string word] => Find(word) ?? throw new FormatException($"{File}: The line \"{word}\" is missing.");

    public Entry? Find(string word) => All(word).FirstOrDefault();

    public IEnumerable<Entry> All(string word) => entries.Where(entry => entry.Head.Words[0] == word);

    /// <summary>Whether a word stands behind another, as "motor" in "needs sensor motor".</summary>
    public bool Lists(string word, string item) => Find(word)?.Words.Contains(item) == true;

    public sealed record Entry(Line Head)
    {
        public List<Line> Below { get; } = [];

        /// <summary>All behind the first, with those of the lines below.</summary>
        public string[] Words => [.. Head.Words[1..], .. Below.SelectMany(line => line.Words)];

        public string Text => string.Join(' ', Words);

        public int Number => (int)Head.Number(Text);

        /// <exception cref="FormatException">Another word stands there.</exception>
        public string[] Among(params string[] known) =>
            Words.Except(known).FirstOrDefault() is { } other ? throw Head.Fault($"\"{other}\" is none of: {string.Join(", ", known)}.") : Words;
    }

    public sealed record Line(string Text, string File, int LineNumber)
    {
        public string[] Words { get; } = Text.Split(' ', StringSplitOptions.RemoveEmptyEntries);

        public int Indent => Text.Length - Text.TrimStart().Length;

        public FormatException Fault(string what) => new($"{File}, line {LineNumber}: {what}");

        public double Number(string word) => double.TryParse(word, CultureInfo.InvariantCulture, out var number) ? number : throw Fault($"\"{word}\" is no number.");

        public T Named<T>(string word)
            where T : struct, Enum => Enum.TryParse<T>(word, ignoreCase: true, out var value) && Enum.IsDefined(value)
            ? value
            : throw Fault($"\"{word}\" is none of: {string.Join(", ", Enum.GetNames<T>())}.");
    }
}
