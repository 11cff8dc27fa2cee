using Pivra;

namespace Kivo.Core;

public static class ApplicationPaths
{
    public const string CONFIGS_CACHE_DIRECTORY = "KIVO_SDK_Cache";

    /// <summary>The folder of the cached configuration documents; it is made when it isn't there.</summary>
    public static string GetCachedConfigsPaths() =>
        Directory.CreateDirectory(Path.Combine(App.World.Folders.PersistentData, CONFIGS_CACHE_DIRECTORY)).FullName;
}
