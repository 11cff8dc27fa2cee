using Programming.Persistence;

namespace Programming;

/// <summary>
/// Keeps the recordings, icons and comments of deleted composite blocks for an undo. A folder stays where it is as long as
/// the stored program may name its block. After that its files are kept in memory, so they go with the open project, and
/// a crash leaves nothing behind.
/// </summary>
internal sealed class DeletedBlockFolders
{
    private const string RecordFile = PersistenceUtil.CompositeBlockDefJsonFileName;

    private readonly Dictionary<PCompositeBlockDefinition, IProjectFolder> inPlace = [];
    private readonly Dictionary<PCompositeBlockDefinition, Dictionary<string, byte[]>> setAside = [];

    public void Add(PCompositeBlockDefinition block, IProjectFolder home) => inPlace[block] = home;

    /// <param name="saved">Has just been written. A folder that it was copied from stays as it is.</param>
    public void SetAside(PProject saved)
    {
        foreach (var (block, home) in inPlace.ToList())
        {
            var folder = FolderOf(block, home);
            setAside[block] = Read(folder);
            if (home == saved.ProjectLocation && !saved.compositeBlockDefinitions.Exists(other => other.typeName == block.typeName))
                folder.DeleteBlockFolder();
            inPlace.Remove(block);
        }
    }

    /// <param name="home">Where the project lies now.</param>
    public void Restore(PCompositeBlockDefinition block, IProjectFolder home)
    {
        var folder = FolderOf(block, home);
        var files = inPlace.TryGetValue(block, out var oldHome) && oldHome != home ? Read(FolderOf(block, oldHome)) : setAside.GetValueOrDefault(block);
        foreach (var (path, bytes) in files ?? [])
        {
            folder.EnsureFolderExists(Path.GetDirectoryName(path)!);
            folder.SaveBinaryData(path, bytes);
        }

        inPlace.Remove(block);
        setAside.Remove(block);
        if (block.folder is ProjectFolderCompositeBlockFolder)
            block.folder = folder;
    }

    private static ProjectFolderCompositeBlockFolder FolderOf(PCompositeBlockDefinition block, IProjectFolder home) =>
        new(home, block.folder?.LocalName ?? block.typeName!);

    /// <summary>The record itself is left out: it is written together with the program.</summary>
    private static Dictionary<string, byte[]> Read(ICompositeBlockFolder folder) =>
        FilesIn(folder, "").Where(path => path != RecordFile).ToDictionary(path => path, path => folder.LoadBinaryData(path, isRequired: true)!);

    private static IEnumerable<string> FilesIn(IInspectableFolder folder, string path) =>
        (folder.GetFilesInDirectory(path) ?? []).Concat((folder.GetSubdirectories(path) ?? []).SelectMany(inner => FilesIn(folder, inner)));
}
