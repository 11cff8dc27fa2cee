/*
 * Reads a block's folder through URLs instead of disk paths, leaving the access itself to UrlUtil.
 * Names are resolved against the folder's address, and texts and binary data share one rule for
 * failures. Listings come back as names relative to the folder, as other folders give them.
 */
namespace Programming.Persistence;

/// <summary>The folder of a library block, on this machine or in the installed package, to be read only.</summary>
internal sealed class LocalURLCompositeBlockFolder : ICompositeBlockFolder
{
    /// <exception cref="ArgumentException">The address doesn't end with "/".</exception>
    public LocalURLCompositeBlockFolder(Uri blockFolderURL)
    {
        // Looks at the path part only: "/blocks/a/" passes, "/blocks/a" is refused.
        if (!blockFolderURL.AbsolutePath.EndsWith('/'))
            throw new ArgumentException("Not a directory URL: " + blockFolderURL);
        BlockFolderURL = blockFolderURL;
    }

    public Uri BlockFolderURL { get; }

    public string LocalName => BlockFolderURL.FileName();

    public bool FileExists(string filePath) => UrlUtil.FileExists(UrlOf(filePath));

    /// <summary>
    /// Judged by its content, so a folder for which nothing is listed counts as missing.
    /// </summary>
    public bool DirectoryExists(string filePath) => UrlUtil.ListFilesAndDirectories(FolderUrlOf(filePath)).Count > 0;

    public string? LoadText(string fileName, bool isRequired) => Read(fileName, isRequired, UrlUtil.ReadTextFile);

    public byte[]? LoadBinaryData(string fileName, bool isRequired) => Read(fileName, isRequired, UrlUtil.ReadBinaryFile);

    public WebRequest AsyncLoadBinaryData(string fileName) => UrlUtil.Request(UrlOf(fileName));

    /// <summary>
    /// Only the last part of each listed address is used, joined to the given path: "b" found in
    /// "a" becomes "a/b".
    /// </summary>
    public string[] GetSubdirectories(string pathWithinProjectFolder) =>
        FolderNames.Within(pathWithinProjectFolder, UrlUtil.ListDirectories(FolderUrlOf(pathWithinProjectFolder)).Select(UriExtensions.FileName));

    public string[] GetFilesInDirectory(string pathWithinProjectFolder) =>
        FolderNames.Within(pathWithinProjectFolder, UrlUtil.ListFiles(FolderUrlOf(pathWithinProjectFolder)).Select(UriExtensions.FileName));

    public override string ToString() => $"<{GetType().Name} {BlockFolderURL}>";

    private T? Read<T>(string fileName, bool isRequired, Func<Uri, T> read)
        where T : class
    {
        // Resolved outside the try, so that a failure to build the address isn't taken for a
        // missing file.
        var url = UrlOf(fileName);
        try
        {
            return read(url);
        }
        catch (IOException) when (!isRequired)
        {
            return null;
        }
        catch (IOException error)
        {
            // Any IOException on a required file ends here, whatever its cause, which survives
            // only in the message text. Other exceptions pass through unchanged.
            throw new FileNotFoundException("Trying to load required file that doesn't exist (error=" + error + ")", fileName);
        }
    }

    private Uri UrlOf(string name) => BlockFolderURL.Combine(name);

    private Uri FolderUrlOf(string name) => UrlOf(name).ForceToBeDirectory();
}
