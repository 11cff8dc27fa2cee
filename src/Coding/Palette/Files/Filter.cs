namespace Programming.Palette;

public sealed class Filter(string? field, string? value, TabRule? tab)
{
    /// <summary>The name or the number of a <see cref="FieldType"/>.</summary>
    public string? Field { get; set; } = field;

    /// <summary>For type names a regular expression, else the very name.</summary>
    public string? Value { get; set; } = value;

    /// <summary>Without one, what it matches is shown nowhere.</summary>
    public TabRule? Tab { get; set; } = tab;
}
