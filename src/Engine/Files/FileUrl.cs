namespace Engine.Files;

/// <summary>Turns paths into "file:" addresses and back.</summary>
public static class FileUrl
{
    private const string Scheme = "file://";

    /// <summary>A drive stands where other systems have a path's first slash: "C:\My toys" is "file:///C:/My%20toys".</summary>
    private static readonly bool HasDrives = OperatingSystem.IsWindows();

    /// <summary>Escapes whatever has a meaning in an address: blanks, "#", "?", "%" and letters beyond ASCII.</summary>
    public static string Of(string path)
    {
        var names = Path.GetFullPath(path).Split(Path.DirectorySeparatorChar);
        return HasDrives && names[0].EndsWith(':')
            ? $"{Scheme}/{names[0]}/{Escape(names[1..])}"
            : Scheme + Escape(names);
    }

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
        if (HasDrives && path is ['/', _, ':', ..])
            path = path[1..];
        return Path.Exists(path) ? path : Uri.UnescapeDataString(path);
    }

    private static string Escape(string[] names) => string.Join('/', names.Select(Uri.EscapeDataString));
}
