namespace Pivra.Tests.Journeys;

/// <summary>All that lay below a folder at one moment, by relative paths.</summary>
public sealed class DiskState(string root)
{
    private readonly HashSet<string> folders = [.. Directory.GetDirectories(root, "*", SearchOption.AllDirectories).Select(path => PathBelow(root, path))];

    public Dictionary<string, byte[]> Files { get; } = ReadFiles(root);

    /// <returns>The path in the form of these names, which have "/" on every system.</returns>
    public static string PathBelow(string root, string path) => Path.GetRelativePath(root, path).Replace('\\', '/');

    /// <summary>Leaves exactly that below the folder.</summary>
    public void PutInto(string root)
    {
        var now = new DiskState(root);
        foreach (var name in now.Files.Keys.Except(Files.Keys))
            File.Delete(Path.Combine(root, name));
        foreach (var name in now.folders.Except(folders).OrderByDescending(name => name.Length))
            Directory.Delete(Path.Combine(root, name), recursive: true);
        foreach (var name in folders.Except(now.folders))
            Directory.CreateDirectory(Path.Combine(root, name));
        foreach (var (name, bytes) in Files.Where(file => now.Files.GetValueOrDefault(file.Key)?.SequenceEqual(file.Value) != true))
            File.WriteAllBytes(Path.Combine(root, name), bytes);
    }

    /// <summary>The services write at their own pace, so a file may have got its final name since it was listed.</summary>
    private static Dictionary<string, byte[]> ReadFiles(string root)
    {
        while (true)
        {
            try
            {
                return FilesBelow(root).ToDictionary(name => name, name => ReadShared(Path.Combine(root, name)));
            }
            catch (FileNotFoundException)
            {
                // Look again.
            }
        }
    }

    /// <summary>Windows else refuses the logs, which are open.</summary>
    private static byte[] ReadShared(string path)
    {
        using var file = File.Open(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        var bytes = new byte[file.Length];
        return bytes[..file.ReadAtLeast(bytes, bytes.Length, throwOnEndOfStream: false)];
    }

    /// <summary>A lock holds nothing, and can't be read while it is held.</summary>
    private static IEnumerable<string> FilesBelow(string root) =>
        Directory.GetFiles(root, "*", SearchOption.AllDirectories).Where(path => !path.EndsWith(".lock", StringComparison.Ordinal)).Select(path => PathBelow(root, path));
}
