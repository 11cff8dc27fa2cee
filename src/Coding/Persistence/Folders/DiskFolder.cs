/*
 * Gives read access to one folder on disk through names relative to it. Every operation turns its
 * name into a path with PathOf, which refuses unsafe names before the disk is touched. Subclasses
 * supply the logging of unreadable texts and may add writing.
 */
namespace Programming.Persistence;

/// <summary>Reads from a folder of this machine.</summary>
public abstract class DiskFolder(string folderPath) : IInspectableReadableFolder
{
    public string FolderPath { get; } = folderPath;

    public bool FileExists(string filePath) => File.Exists(PathOf(filePath));

    public bool DirectoryExists(string filePath) => Directory.Exists(PathOf(filePath));

    public string? LoadText(string fileName, bool isRequired)
    {
        // Stands outside the try, so an unsafe name throws to the caller instead of being logged
        // as unreadable.
        var path = PathOf(fileName);
        try
        {
            return File.ReadAllText(path);
        }
        catch (FileNotFoundException) when (!isRequired)
        {
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Null alone doesn't tell a missing file from a locked one; FolderTexts.ReadText asks
            // FileExists afterwards to tell them apart.
            WarnUnreadable(path, error);
            return null;
        }
    }

    public virtual byte[]? LoadBinaryData(string fileName, bool isRequired)
    {
        var path = PathOf(fileName);
        // Unlike LoadText, this doesn't return null for a missing file: ReadAllBytes throws for an
        // optional one too.
        if (isRequired && !File.Exists(path))
            throw new FileNotFoundException("Trying to load required file that doesn't exist.", fileName);
        return File.ReadAllBytes(path);
    }

    public WebRequest AsyncLoadBinaryData(string fileName) => UrlUtil.Request(new Uri(FileUrl.Of(PathOf(fileName))));

    public string[]? GetSubdirectories(string pathWithinProjectFolder) => List(pathWithinProjectFolder, Directory.EnumerateDirectories);

    public string[]? GetFilesInDirectory(string pathWithinProjectFolder) => List(pathWithinProjectFolder, Directory.EnumerateFiles);

    public override string ToString() => $"<{GetType().Name} {FolderPath}>";

    /// <summary>
    /// The check has to come before Path.Combine, which would drop FolderPath altogether if the
    /// name were rooted.
    /// </summary>
    protected string PathOf(string name) => Path.Combine(FolderPath, FolderNames.Checked(name));

    protected abstract void WarnUnreadable(string path, Exception error);

    private string[]? List(string name, Func<string, IEnumerable<string>> entriesOf)
    {
        var path = PathOf(name);
        // Full disk paths become names relative to this folder, in ordinal order: listing "a" with
        // a file "x" in it gives "a/x", which can be passed straight to LoadText.
        return Directory.Exists(path) ? FolderNames.Within(name, entriesOf(path)) : null;
    }
}
