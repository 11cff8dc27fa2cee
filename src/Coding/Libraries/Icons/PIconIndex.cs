namespace Programming;

/// <summary>The index file of an icon library.</summary>
internal sealed class PIconIndex
{
    public const string ConfigFileName = "library.json";

    /// <summary>Folders, in the order in which they are shown.</summary>
    public List<string> categories = [];
}
