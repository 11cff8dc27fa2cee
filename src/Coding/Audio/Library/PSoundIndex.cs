namespace Programming;

internal sealed class PSoundIndex
{
    public const string ConfigFileName = "library.json";

    /// <summary>The names of their folders, in the order in which they are shown.</summary>
    public List<string> categories = [];
}
