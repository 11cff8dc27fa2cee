/*
 * Gathers values in the order they are added until Extract copies them out, so later additions
 * don't reach a list already handed out.
 */
namespace Programming;

public sealed class ValueCollector
{
    private readonly List<object?> values = [];

    public void Reset() => values.Clear();

    public void Add(object? value) => values.Add(value);

    /// <summary>Hands the values out and forgets them.</summary>
    public List<object?> Extract()
    {
        var extracted = values.ToList();
        Reset();
        return extracted;
    }
}
