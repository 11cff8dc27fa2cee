using Programming.Persistence;

namespace Programming;

/// <summary>Puts addresses together from plain names, and takes them apart again.</summary>
public static class UriExtensions
{
    /// <summary>The address of something in a folder, whose own address ends with "/".</summary>
    /// <param name="subpath">Plain names with "/" between them: what has a meaning in addresses is escaped here.</param>
    /// <param name="allowUnsafe">Whether it may lead out of the folder.</param>
    /// <exception cref="IOException">It would, and may not.</exception>
    public static Uri Combine(this Uri uri, string subpath, bool allowUnsafe = false)
    {
        var path = allowUnsafe ? subpath : FolderNames.Checked(subpath);
        return new Uri(uri, string.Join('/', path.Split('/').Select(Uri.EscapeDataString)));
    }

    public static Uri Combine(this Uri uri, params string[] subpaths) => subpaths.Aggregate(uri, (folder, subpath) => folder.Combine(subpath));

    /// <summary>The last name in the address, of a folder too.</summary>
    public static string FileName(this Uri uri) => Uri.UnescapeDataString(uri.AbsolutePath.TrimEnd('/').Split('/')[^1]);

    public static Uri ForceToBeDirectory(this Uri uri) => uri.AbsolutePath.EndsWith('/') ? uri : new Uri(uri.AbsoluteUri + "/");

    /// <summary>Whether an address lies in the folder of another, on devices that disagree about letter case too.</summary>
    public static bool IsBaseOfPlatformSafe(this Uri baseUri, Uri relativeUri)
    {
        const UriComponents Server = UriComponents.SchemeAndServer | UriComponents.UserInfo;
        var basePath = Uri.UnescapeDataString(baseUri.AbsolutePath);
        return Uri.Compare(baseUri, relativeUri, Server, UriFormat.Unescaped, StringComparison.OrdinalIgnoreCase) == 0
            && Uri.UnescapeDataString(relativeUri.AbsolutePath).StartsWith(basePath[..(basePath.LastIndexOf('/') + 1)], StringComparison.OrdinalIgnoreCase);
    }
}
