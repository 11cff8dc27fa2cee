using System.Text.RegularExpressions;

namespace Programming.Persistence;

/// <summary>Names in project files may come from strangers, so none may lead out of the folder that it belongs to.</summary>
public static partial class FolderNames
{
    /// <summary>
    /// Whether it stays in the folder: it leads neither up, nor to a root, another host or a device. Projects travel, so
    /// what Windows takes for a drive or a device counts everywhere.
    /// </summary>
    public static bool IsSafe(string name) =>
        !name.Contains("..") && !name.Contains("//") && !name.Contains(':') && !Path.IsPathRooted(name) && !NamesDevice().IsMatch(name);

    /// <summary>The name itself.</summary>
    /// <exception cref="IOException">It isn't safe.</exception>
    public static string Checked(string name) => IsSafe(name) ? name : throw new IOException("Unsafe filepath: '" + name + "'");

    /// <summary>A file's name that others have chosen, as this system can keep it.</summary>
    public static string Storable(string name)
    {
        var kept = string.Join('_', name.Split(Path.GetInvalidFileNameChars()));
        return NamesDevice().IsMatch(kept) ? "_" + kept : kept;
    }

    /// <summary>The path in the outer folder of what lies in an inner one. It is the same on every system, since files keep such paths.</summary>
    public static string Join(string folder, string name) => Path.Combine(folder, name).Replace(Path.DirectorySeparatorChar, '/');

    /// <summary>The paths of entries as the folder names them.</summary>
    /// <param name="path">That of the listed folder within the outer one.</param>
    public static string[] Within(string path, IEnumerable<string> entries) =>
        [.. entries.Select(entry => Join(path, Path.GetFileName(entry))).Order(StringComparer.Ordinal)];

    /// <summary>On Windows a device keeps its name in every folder, and with any ending.</summary>
    [GeneratedRegex(@"(^|[\\/])(con|prn|aux|nul|com\d|lpt\d) *([.\\/]|$)", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex NamesDevice();
}
