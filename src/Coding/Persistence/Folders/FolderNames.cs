namespace Programming.Persistence;

/// <summary>Names in project files may come from strangers, so none may lead out of the folder that it belongs to.</summary>
public static class FolderNames
{
    /// <summary>Whether it stays in the folder: it leads neither up, nor to a root, nor to another host.</summary>
    public static bool IsSafe(string name) => !name.Contains("..") && !name.Contains("//") && !Path.IsPathRooted(name);

    /// <summary>The name itself.</summary>
    /// <exception cref="IOException">It isn't safe.</exception>
    public static string Checked(string name) => IsSafe(name) ? name : throw new IOException("Unsafe filepath: '" + name + "'");

    /// <summary>The paths of entries as the folder names them.</summary>
    /// <param name="path">That of the listed folder within the outer one.</param>
    public static string[] Within(string path, IEnumerable<string> entries) =>
        [.. entries.Select(entry => Path.Combine(path, Path.GetFileName(entry))).Order(StringComparer.Ordinal)];
}
