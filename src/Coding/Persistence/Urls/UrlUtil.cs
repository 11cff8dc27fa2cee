using Kivo.Logger;
using Modules.Common.Features;
using Pivra;
using Programming.Persistence;

namespace Programming;

/// <summary>
/// Files by address: what ships with the app can lie in the installed package, which no path leads into. Whatever isn't
/// read from the disk is read by web request, and the caller's thread sleeps until it is there.
/// </summary>
public static partial class UrlUtil
{
    /// <summary>The coding component's folder among the streaming assets.</summary>
    public const string StreamingAssetsPrefix = "ZIB/";

    private static readonly ILog Logger = LogManager.GetLogger(typeof(UrlUtil));

    private static readonly ClassWide<Counts> Counted = new(() =>
    {
        var counts = new Counts();
        FrameCounter.PrintMe.Add(counts);
        return counts;
    });

    public static Uri PlatformDependentStreamingAssetsPath => PlatformDependentPath(App.World.Folders.StreamingAssets + "/");

    public static FilePath DocFolderPath => new(App.World.Folders.PersistentData);

    public static Uri DocFolderUrl => DocFolderPath.ToUrl(asDirectory: true);

    /// <summary>The address of a folder from its path or its address.</summary>
    public static Uri PlatformDependentPath(string basePath) =>
        IsPackageUrl(basePath) || FileUrl.IsFileUrl(basePath)
            ? new Uri(basePath).ForceToBeDirectory()
            : new FilePath(basePath).ToUrl(asDirectory: true);

    public static void BumpWWWCount() => Counted.Value.accWwwCount++;

    public static void BumpFileListCount() => Counted.Value.fileListCount++;

    private static bool IsPackageUrl(string text) => text.StartsWith("jar:", StringComparison.OrdinalIgnoreCase);
}
