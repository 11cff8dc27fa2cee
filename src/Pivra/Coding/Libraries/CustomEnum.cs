namespace Programming;

/// <summary>A small set of pictures that values can be chosen from.</summary>
public sealed class CustomEnum(string name, PCustomEnum contents)
{
    /// <summary>Begins with "/".</summary>
    public string Name { get; } = name;

    public PCustomEnum Contents { get; } = contents;

    public int MinValue { get; } = contents.items.Keys.DefaultIfEmpty().Min();

    public int MaxValue { get; } = contents.items.Keys.DefaultIfEmpty().Max();
}
