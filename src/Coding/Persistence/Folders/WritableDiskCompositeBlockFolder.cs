namespace Programming.Persistence;

/// <summary>The folder of a block in the user's library.</summary>
internal sealed class WritableDiskCompositeBlockFolder(string blockFolderPath) : DiskCompositeBlockFolder(blockFolderPath)
{
    public void EnsureBlockFolderExists() => Directory.CreateDirectory(FolderPath);

    public void SaveText(string fileName, string data) => SafeFile.Write(PathOf(fileName), data);
}
