namespace Engine.Files;

/// <summary>Turns paths into "file:" addresses and back.</summary>
public static class FileUrl
{
    private const string Scheme = "file://";

    /// <summary>Escapes whatever has a meaning in an address: blanks, "#", "?", "%" and letters beyond ASCII.</summary>
    public static string Of(string path) =>
        Scheme + string.Join('/', Path.GetFullPath(path).Split('/').Select(Uri.EscapeDataString));

    /// <summary>The address of a folder, to which relative addresses can be added: it ends in "/".</summary>
    public static string OfFolder(string path) => Of(path).TrimEnd('/') + '/';

    public static bool IsFileUrl(string url) => url.StartsWith("file:", StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// The path that an address means. What follows "file://" may be an escaped address as well as a plain path:
    /// what goes by the very name wins.
    /// </summary>
    public static string ToPath(string url)
    {
        var path = url["file:".Length..];
        if (path.StartsWith("//", StringComparison.Ordinal))
            path = path[2..];
        return Path.Exists(path) ? path : Uri.UnescapeDataString(path);
    }
}
