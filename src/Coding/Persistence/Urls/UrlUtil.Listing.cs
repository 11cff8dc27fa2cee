/*
 * Lists folders and looks for files, both on disk and inside Android packages. The listing methods
 * differ only in the filter they give to List, which gets plain names from NamesIn and turns them
 * into addresses. A "/" at the end of a name is what marks a folder, from the name sources through
 * to the callers.
 */
using Modules.Common.Platform;

namespace Programming;

public static partial class UrlUtil
{
    /// <exception cref="IOException">Folders of this kind of address can't be listed.</exception>
    public static List<Uri> ListFiles(Uri url) => ListFilesOrDirectories(url, returnDirectories: false);

    /// <inheritdoc cref="ListFiles"/>
    public static List<Uri> ListDirectories(Uri url) => ListFilesOrDirectories(url, returnDirectories: true);

    /// <inheritdoc cref="ListFiles"/>
    public static List<Uri> ListFilesOrDirectories(Uri dirUrl, bool returnDirectories)
    {
        Logger.Verbose("ListFilesOrDirectories: path=" + dirUrl);
        // Only logs; the IOException for such an address comes from NamesIn, by way of List.
        if (!dirUrl.IsFile && !IsPackageUrl(dirUrl.AbsoluteUri))
            Logger.Error("ListFilesOrDirectories: is other scheme: " + dirUrl.Scheme);
        // For "a.txt" EndsWith gives false, so the name is kept when files are wanted; "sub/" is
        // kept when folders are.
        return List(dirUrl, name => name.EndsWith('/') == returnDirectories);
    }

    /// <inheritdoc cref="ListFiles"/>
    public static List<Uri> ListFilesAndDirectories(Uri dirUrl)
    {
        Logger.Verbose("ListFilesAndDirectories: path=" + dirUrl);
        return List(dirUrl, _ => true);
    }

    public static bool FileExists(Uri uri)
    {
        // A folder on disk gives false here, since File.Exists accepts only files.
        if (uri.IsFile)
            return File.Exists(uri.LocalPath);

        if (!IsPackageUrl(uri.AbsoluteUri))
        {
            Logger.Error("FileExists: Unsupported URI scheme: " + uri);
            return false;
        }

        var exclPos = uri.AbsolutePath.LastIndexOf('!');
        if (exclPos >= 0)
            return AndroidFileExistsInZipFile(exclPos, uri.AbsolutePath);

        Logger.Error("FileExists: Bad jar-type URI: " + uri);
        return false;
    }

    /// <param name="exclPos">Where in the path the "!" between the package and the path inside it stands.</param>
    /// <returns>Names; those of folders end with "/".</returns>
    public static IEnumerable<string> ListAndroidFilesInZipFile(int exclPos, string path)
    {
        var (package, pathInside) = SplitPackagePath(exclPos, path);
        // Made a list at once, because the names are both counted and returned.
        var names = AndroidNativeUtil.Instance.ListFilesInZipFile(package, pathInside).ToList();
        Logger.Verbose("ListAndroidFilesInZipFile: filecount=" + names.Count);
        return names;
    }

    /// <inheritdoc cref="ListAndroidFilesInZipFile"/>
    public static bool AndroidFileExistsInZipFile(int exclPos, string path)
    {
        var (package, pathInside) = SplitPackagePath(exclPos, path);
        var exists = AndroidNativeUtil.Instance.FileExistsInZipFile(package, pathInside);
        Logger.Verbose("AndroidFileExistsInZipFile: exists=" + exists + " for " + path);
        return exists;
    }

    /// <summary>What a package calls "../" or the like is no entry of the folder.</summary>
    private static List<Uri> List(Uri dirUrl, Func<string, bool> isWanted)
    {
        BumpFileListCount();
        var urls = NamesIn(dirUrl).Where(isWanted).Select(name => dirUrl.Combine(name, allowUnsafe: true));
        // Drops names that resolve to the folder itself, such as "./", or to a place outside it.
        // Building the list here also means that no work is left for when the caller walks through
        // it.
        return [.. urls.Where(url => url != dirUrl && dirUrl.IsBaseOf(url))];
    }

    private static IEnumerable<string> NamesIn(Uri dirUrl)
    {
        if (dirUrl.IsFile)
            return NamesOnDisk(dirUrl.LocalPath);
        if (!IsPackageUrl(dirUrl.AbsoluteUri))
            throw new IOException("Unlistable url: " + dirUrl);

        var exclPos = dirUrl.AbsolutePath.LastIndexOf('!');
        return exclPos < 0
            ? throw new IOException("Unlistable jar url: " + dirUrl)
            : ListAndroidFilesInZipFile(exclPos, dirUrl.AbsolutePath);
    }

    /// <summary>
    /// A missing folder counts as empty and raises nothing. Folders come before files.
    /// </summary>
    private static IEnumerable<string> NamesOnDisk(string path) => Directory.Exists(path)
        ? NamesOf(Directory.GetDirectories(path), "/").Concat(NamesOf(Directory.GetFiles(path), ""))
        : [];

    /// <summary>
    /// GetFileName drops the path, so the ending has to be added after it. Ordinal order is the
    /// same on every device and puts "B" before "a".
    /// </summary>
    private static IEnumerable<string> NamesOf(string[] paths, string ending) =>
        paths.Select(path => Path.GetFileName(path) + ending).Order(StringComparer.Ordinal);

    private static (string Package, string PathInside) SplitPackagePath(int exclPos, string path) =>
        (FileUrl.ToPath(path[..exclPos]), Uri.UnescapeDataString(path[(exclPos + 1)..]));
}
