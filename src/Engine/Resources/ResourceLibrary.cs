using System.Collections.Concurrent;
using Engine.Sound;

namespace Engine.Resources;

/// <summary>
/// What ships with the program, by path: "Programming/Fonts/Bold", without extension and with its case kept. Files
/// are read when they are first asked for; other objects, such as templates, are built by code and added.
/// </summary>
public sealed class ResourceLibrary
{
    private static readonly ConcurrentDictionary<string, (string Path, PackagedFile File)[]> KnownFolders = [];

    private readonly Dictionary<string, List<IResource>> resources = [];
    private readonly List<string> paths = [];

    public ResourceLibrary()
    {
        Kinds.Add(ReadText, ".txt", ".json", ".xml", ".csv");
        Kinds.Add(ReadBinary, ".bytes");
        Kinds.Add(ReadSound, ".ogg", ".wav", ".mp3");
        PictureFiles.AddTo(Kinds);
    }

    public ResourceKinds Kinds { get; } = new();

    /// <summary>All files of a folder that never changes: all worlds of a process share its list and its parsed drawings.</summary>
    public void AddFolder(string folder) => Add(KnownFolders.GetOrAdd(folder, ListFiles));

    public void Add(string path, object made) => Add(path, new ObjectResource(made));

    public void Add(string path, IResource resource)
    {
        if (!resources.TryGetValue(path, out var samePath))
        {
            resources[path] = samePath = [];
            paths.Insert(~paths.BinarySearch(path, StringComparer.Ordinal), path);
        }

        samePath.Add(resource);
    }

    /// <summary>The resource at a path, or null. A text's path may end in ".json".</summary>
    public T? Load<T>(string path) where T : class
    {
        if (At<T>(path).FirstOrDefault() is { } found)
            return found;
        return path.EndsWith(".json", StringComparison.Ordinal) ? At<T>(path[..^".json".Length]).FirstOrDefault() : null;
    }

    /// <summary>All of this type at a path and in the folder of that path, in the order of their paths.</summary>
    public List<T> LoadAll<T>(string path) where T : class => [.. AtAndUnder<T>(path)];

    public T? LoadFirst<T>(string path) where T : class => AtAndUnder<T>(path).FirstOrDefault();

    private static (string Path, PackagedFile File)[] ListFiles(string folder) =>
    [
        .. Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            .Select(file => (NameOf(Path.GetRelativePath(folder, file)), PackagedFile.OnDisk(file))),
    ];

    private static string NameOf(string file) => Path.ChangeExtension(file, null).Replace(Path.DirectorySeparatorChar, '/');

    private static TextResource ReadText(PackagedFile file) => new(file.Name, file.ReadText());

    private static TextResource ReadBinary(PackagedFile file) => ReadText(file) with { Bytes = file.Read() };

    private static AudioClip ReadSound(PackagedFile file) => AudioClip.Packaged(file.Read, file.Name);

    private void Add((string Path, PackagedFile File)[] files)
    {
        foreach (var (path, file) in files)
            Add(path, new FileResource(file, Kinds));
    }

    private IEnumerable<T> AtAndUnder<T>(string path) where T : class
    {
        var folder = path.TrimEnd('/');
        foreach (var resource in At<T>(folder))
            yield return resource;

        var prefix = folder.Length > 0 ? folder + "/" : "";
        for (var i = FirstFrom(prefix); i < paths.Count && paths[i].StartsWith(prefix, StringComparison.Ordinal); i++)
        {
            foreach (var resource in At<T>(paths[i]))
                yield return resource;
        }
    }

    private IEnumerable<T> At<T>(string path) where T : class =>
        resources.TryGetValue(path, out var found) ? found.Select(resource => resource.As<T>()).OfType<T>() : [];

    private int FirstFrom(string prefix)
    {
        var index = paths.BinarySearch(prefix, StringComparer.Ordinal);
        return index < 0 ? ~index : index;
    }
}
