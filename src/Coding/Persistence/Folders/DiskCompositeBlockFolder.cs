using Kivo.Logger;

namespace Programming.Persistence;

/// <summary>The folder of a composite block anywhere on this machine, to be read only.</summary>
/// <param name="blockFolderPath">Its path, or its "file:" address.</param>
internal class DiskCompositeBlockFolder(string blockFolderPath)
    : DiskFolder(FileUrl.IsFileUrl(blockFolderPath) ? FileUrl.ToPath(blockFolderPath) : blockFolderPath), ICompositeBlockFolder
{
    private static readonly ILog Logger = LogManager.GetLogger<DiskCompositeBlockFolder>();

    public string LocalName => Path.GetFileName(Path.TrimEndingDirectorySeparator(FolderPath));

    protected override void WarnUnreadable(string path, Exception error) => Logger.Warn("Couldnt read file at " + path + ": " + error);
}
