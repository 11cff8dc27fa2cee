namespace Programming.Palette;

/// <summary>Says where the blocks go that it is given.</summary>
public abstract class TabRule;

/// <summary>All into one tab; without a name into none. Written as that name.</summary>
public sealed class ConstantTabRule(string? tab) : TabRule
{
    public string? Tab { get; set; } = tab;
}

/// <summary>Each filter in turn takes what it matches of those that are left. Written as an array.</summary>
public sealed class FilterListTabRule(List<Filter> filters) : TabRule
{
    public FilterListTabRule()
        : this([])
    {
    }

    public List<Filter> Filters { get; set; } = filters;
}

/// <summary>Does something to the result of another rule. Written as an object.</summary>
public sealed class SpecialOpsTabRule(string? special, TabRule? tab) : TabRule
{
    /// <summary>The only operation there is.</summary>
    public const string Reverse = "reverse";

    public string? Special { get; set; } = special;

    public TabRule? Tab { get; set; } = tab;
}
