namespace Programming;

/// <summary>The index file of a category of icons.</summary>
internal sealed class PIconCategory
{
    public const string ConfigFileName = "category.json";
    public const string IconFileName = "category.png";

    /// <summary>The names of its pictures, without ".png", in the order in which they are shown.</summary>
    public List<string>? items;
}
