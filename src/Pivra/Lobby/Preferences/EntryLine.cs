using System.Globalization;

namespace Halix;

/// <summary>The preferences as one line of text: <c>key : value : type ; key : value : type</c>.</summary>
public static class EntryLine
{
    private const string EntrySeparator = " ; ";
    private const string FieldSeparator = " : ";

    public static string Write(IEnumerable<KeyValuePair<string, object>> entries) => string.Join(EntrySeparator, entries.Select(entry =>
        string.Join(FieldSeparator, Escape(entry.Key), Escape(TextOf(entry.Value)), entry.Value.GetType().FullName)));

    /// <summary>An entry that makes no sense is left out and costs no other.</summary>
    public static Dictionary<string, object> Read(string line, EngineLog log)
    {
        var entries = new Dictionary<string, object>();
        foreach (var entry in WithoutLineEnd(line).Split(EntrySeparator, StringSplitOptions.RemoveEmptyEntries))
        {
            var fields = entry.Split(FieldSeparator);
            if (fields.Length > 3)
                log.Warning($"The preference \"{fields[0]}\" has {fields.Length} elements");
            if (fields is [var key, var text, var type, ..] && Parse(Unescape(text), type, log) is { } value)
                entries[Unescape(key)] = value;
        }

        return entries;
    }

    public static string TextOf(object value) => Convert.ToString(value, CultureInfo.InvariantCulture)!;

    private static object? Parse(string text, string type, EngineLog log)
    {
        switch (type)
        {
            case "System.String":
                return text;
            case "System.Boolean":
                return bool.TryParse(text, out var flag) ? flag : null;
            case "System.Int32":
                return int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;
            case "System.Int64":
                return long.TryParse(text, CultureInfo.InvariantCulture, out var large) ? large : null;
            case "System.Single":
                // Older files have the decimal sign of the device's culture.
                return float.TryParse(text.Replace(',', '.'), NumberStyles.Float, CultureInfo.InvariantCulture, out var real) ? real : null;
            default:
                log.Error("Unsupported type: " + type);
                return null;
        }
    }

    private static string WithoutLineEnd(string line)
    {
        line = line.EndsWith('\n') ? line[..^1] : line;
        return line.EndsWith('\r') ? line[..^1] : line;
    }

    private static string Escape(string text) => text.Replace(@"\", @"\\").Replace(";", @"\;").Replace(":", @"\:");

    private static string Unescape(string text) => text.Replace(@"\;", ";").Replace(@"\:", ":").Replace(@"\\", @"\");
}
