/*
 * Presents one subfolder of a project as a folder of its own. Names given by callers are relative
 * to the block; PathOf puts the block's path in front and the project folder does the work.
 * Listings take the opposite way, from project paths back to block paths. Nothing is cached, so
 * the strategy and all content are the project folder's current ones.
 */
namespace Programming.Persistence;

/// <summary>The folder of one composite block in a project's folder.</summary>
internal sealed class ProjectFolderCompositeBlockFolder(IProjectFolder projectFolder, string blockFolderName) : IWriteableCompositeBlockFolder
{
    /// <summary>
    /// The name is checked when the object is made, so an unsafe one throws an IOException in the
    /// constructor, before any access.
    /// </summary>
    private readonly string blockPath = PersistenceUtil.CompositeBlockDefsFolderName + "/" + FolderNames.Checked(blockFolderName);

    public string LocalName => blockFolderName;

    public SaveStrategy SaveStrategy => projectFolder.SaveStrategy;

    public bool FileExists(string filePath) => projectFolder.FileExists(PathOf(filePath));

    public bool DirectoryExists(string filePath) => projectFolder.DirectoryExists(PathOf(filePath));

    public string? LoadText(string fileName, bool isRequired) => projectFolder.LoadText(PathOf(fileName), isRequired);

    public byte[]? LoadBinaryData(string fileName, bool isRequired) => projectFolder.LoadBinaryData(PathOf(fileName), isRequired);

    public WebRequest AsyncLoadBinaryData(string fileName) => projectFolder.AsyncLoadBinaryData(PathOf(fileName));

    public void SaveText(string fileName, string data) => projectFolder.SaveText(PathOf(fileName), data);

    public void SaveBinaryData(string fileName, byte[] data) => projectFolder.SaveBinaryData(PathOf(fileName), data);

    public void EnsureFolderExists(string pathWithinFolder) => projectFolder.EnsureFolderExists(PathOf(pathWithinFolder));

    public void EnsureBlockFolderExists()
    {
        // The outer folder comes first, so this doesn't rely on the project folder to create
        // missing parents.
        projectFolder.EnsureFolderExists(PersistenceUtil.CompositeBlockDefsFolderName);
        projectFolder.EnsureFolderExists(blockPath);
    }

    public void DeleteBlockFolder() => projectFolder.DeleteSubdirectory(blockPath);

    /// <summary>
    /// The project folder returns paths from its own root. They have to be shortened before callers
    /// hand them back, or PathOf would put the block's path in front twice.
    /// </summary>
    public string[]? GetSubdirectories(string pathWithinProjectFolder) =>
        Within(pathWithinProjectFolder, projectFolder.GetSubdirectories(PathOf(pathWithinProjectFolder)));

    public string[]? GetFilesInDirectory(string pathWithinProjectFolder) =>
        Within(pathWithinProjectFolder, projectFolder.GetFilesInDirectory(PathOf(pathWithinProjectFolder)));

    public override string ToString() => $"<{GetType().Name} {projectFolder} -- {PathOf(".")}>";

    /// <summary>
    /// Keeps null for a missing folder, apart from an empty array for an empty one. Otherwise it
    /// takes each entry's last part and joins it to the path asked for, so a file "x" listed in
    /// "img" becomes "img/x".
    /// </summary>
    private static string[]? Within(string path, string[]? entries) => entries is null ? null : FolderNames.Within(path, entries);

    /// <summary>
    /// Checked before joining, since a rooted name would replace the block's path. The result uses
    /// "/" on every system, as project folders expect.
    /// </summary>
    private string PathOf(string name) => FolderNames.Join(blockPath, FolderNames.Checked(name));
}
