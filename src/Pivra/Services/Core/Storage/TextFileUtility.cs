using Pivra;

namespace Kivo.Core;

/// <summary>Reads texts that ship among the resources.</summary>
public static class TextFileUtility
{
    /// <summary>Null when there is no text at that path. Its extension doesn't count.</summary>
    public static string? ReadAllTextOfBundledFile(string bundledFilePath) =>
        App.World.Resources.Load<TextResource>(Path.ChangeExtension(bundledFilePath, null))?.Text;

    public static IEnumerable<TextFile> ContentsOfBundledDirectory(string directoryPath) =>
        App.World.Resources.LoadAll<TextResource>(directoryPath).Select(resource => new TextFile(resource.Name, resource.Text));
}
