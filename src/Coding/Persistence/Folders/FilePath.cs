namespace Programming.Persistence;

/// <summary>An absolute path on this machine.</summary>
public sealed record FilePath
{
    /// <exception cref="ArgumentException">The path isn't absolute.</exception>
    public FilePath(string path)
    {
        if (!IsPathAbsolute(path))
            throw new ArgumentException("Path is not absolute: '" + path + "'");
        AbsoluteDiskPath = path;
    }

    public string AbsoluteDiskPath { get; }

    public bool ExistsAsFile => File.Exists(AbsoluteDiskPath);

    public bool ExistsAsDirectory => Directory.Exists(AbsoluteDiskPath);

    public static bool IsPathAbsolute(string path) => Path.IsPathRooted(path);

    /// <exception cref="ArgumentException">It isn't the address of a file.</exception>
    public static FilePath FromUrl(Uri url) =>
        url.IsFile ? new FilePath(url.LocalPath) : throw new ArgumentException("Not a file URL: " + url);

    /// <exception cref="IOException">The path would lead elsewhere.</exception>
    public FilePath Combine(string subpath)
    {
        if (IsPathAbsolute(subpath))
            throw new IOException("Sub-path is absolute: '" + subpath + "'");
        return new FilePath(Path.Combine(AbsoluteDiskPath, FolderNames.Checked(subpath)));
    }

    public Uri ToUrl(bool asDirectory) => new(asDirectory ? FileUrl.OfFolder(AbsoluteDiskPath) : FileUrl.Of(AbsoluteDiskPath));
}
