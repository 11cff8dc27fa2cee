using Kivo.Logger;
using Pivra;
using Programming.Persistence;

namespace Programming;

/// <summary>
/// Blocks for every project, built from other blocks: those that ship with the app, and those among the user's data. Each
/// has a folder; its path below the root, with "/" before it, is the block's type name.
/// </summary>
public static class BlockLibrary
{
    private const string FolderName = "BlockLibrary";

    private static readonly ILog Logger = LogManager.GetLogger(typeof(BlockLibrary));
    private static readonly ClassWide<ResourceScope?> CurrentLibraryResourceScope = new();

    /// <summary>Its blocks stand in for built-in ones of the same name.</summary>
    public static FilePath UserBlockLibraryPath => UrlUtil.DocFolderPath.Combine(FolderName);

    public static Uri BuiltinBlockLibraryPath =>
        UrlUtil.PlatformDependentStreamingAssetsPath.Combine(UrlUtil.StreamingAssetsPrefix, FolderName + "/");

    public static void SetNewLibraryResourceScope()
    {
        CurrentLibraryResourceScope.Value?.Dispose();
        CurrentLibraryResourceScope.Value = new ResourceScope();
    }

    /// <summary>Looks for blocks anew. Their files are read when they are needed.</summary>
    public static List<LibraryBlockDefinition> LoadBlockList()
    {
        var blocks = new Dictionary<string, LibraryBlockDefinition>();
        IndexBlocks(UserBlockLibraryPath.ToUrl(asDirectory: true), "", blocks);
        IndexBlocks(BuiltinBlockLibraryPath, "", blocks);
        Logger.Info("Found " + blocks.Count + " library blocks.");
        return [.. blocks.Values];
    }

    private static void IndexBlocks(Uri folderUrl, string name, Dictionary<string, LibraryBlockDefinition> blocks)
    {
        Logger.Verbose("Indexing library blocks from " + folderUrl + " ...");
        var entries = UrlUtil.ListFilesAndDirectories(folderUrl);
        if (name.Length > 0 && entries.Exists(entry => entry.FileName() == PersistenceUtil.CompositeBlockDefJsonFileName))
        {
            if (blocks.TryAdd(name, new LibraryBlockDefinition(name, folderUrl)))
                Logger.Verbose("Found library block: " + name + " at " + folderUrl);
            return;
        }

        foreach (var folder in entries.Where(entry => entry.AbsolutePath.EndsWith('/')))
            IndexBlocks(folder, name + "/" + folder.FileName(), blocks);
    }
}
