using System.Text.RegularExpressions;

namespace Packer;

/// <summary>
/// Reads the file of one language. A line is <c>key = text</c>, or <c>key [Sprite] = file</c> for a picture or sound; "\n"
/// in a text breaks its line, and a line that begins with "#" is a remark.
/// </summary>
internal static partial class LanguageSource
{
    /// <summary>Numbered as in the language document.</summary>
    public enum Kind
    {
        String,
        Texture,
        Sprite,
        AudioClip,
    }

    public static List<Entry> Read(string file)
    {
        var entries = new List<Entry>();
        var keys = new HashSet<string>();
        foreach (var (index, line) in File.ReadLines(file).Select(line => line.Trim()).Index())
        {
            if (line.Length == 0 || line[0] == '#')
                continue;

            var place = $"{file}({index + 1})";
            var entry = Parse(line) ?? throw new ContentException(place, "Write \"key = text\", or begin a remark with \"#\".");
            if (!keys.Add(entry.Key))
                throw new ContentException(place, $"The key \"{entry.Key}\" has a text already.");
            if (entry.Kind != Kind.String && !File.Exists(Path.Combine(Path.GetDirectoryName(file)!, entry.Value)))
                throw new ContentException(place, $"There is no file \"{entry.Value}\" among the languages.");
            entries.Add(entry);
        }

        return entries;
    }

    private static Entry? Parse(string line) => Line().Match(line) is { Success: true, Groups: var parts }
        ? new Entry(parts["key"].Value, parts["kind"].Success ? Enum.Parse<Kind>(parts["kind"].Value) : Kind.String, parts["value"].Value.Replace(@"\n", "\n"))
        : null;

    [GeneratedRegex(@"^(?<key>[^=\[]+?)\s*(\[(?<kind>Texture|Sprite|AudioClip)\])?\s*=\s*(?<value>.*)$")]
    private static partial Regex Line();

    public sealed record Entry(string Key, Kind Kind, string Value);
}
