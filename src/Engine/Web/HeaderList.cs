using System.Collections;

namespace Engine.Web;

/// <summary>Headers in the order in which they were set, found in any letter case.</summary>
public sealed class HeaderList : IEnumerable<KeyValuePair<string, string>>
{
    private readonly List<KeyValuePair<string, string>> headers = [];

    public HeaderList()
    {
    }

    public HeaderList(IEnumerable<KeyValuePair<string, string>> headers)
    {
        foreach (var (name, value) in headers)
            Add(name, value);
    }

    /// <summary>Null when there is none; setting null removes it.</summary>
    /// <exception cref="FormatException">The value has a line break: what follows would go out as another header.</exception>
    public string? this[string name]
    {
        get => IndexOf(name) is >= 0 and var index ? headers[index].Value : null;
        set
        {
            if (value.AsSpan().ContainsAny('\r', '\n'))
                throw new FormatException($"The value of the header \"{name}\" has a line break.");

            var index = IndexOf(name);
            if (value == null)
                headers.RemoveAll(header => IsNamed(header, name));
            else if (index < 0)
                headers.Add(new(name, value));
            else
                headers[index] = new(name, value);
        }
    }

    /// <summary>Adds to what the header of this name already says.</summary>
    public void Add(string name, string value) => this[name] = this[name] is { } already ? $"{already}, {value}" : value;

    public IEnumerator<KeyValuePair<string, string>> GetEnumerator() => headers.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private static bool IsNamed(KeyValuePair<string, string> header, string name) =>
        header.Key.Equals(name, StringComparison.OrdinalIgnoreCase);

    private int IndexOf(string name) => headers.FindIndex(header => IsNamed(header, name));
}
