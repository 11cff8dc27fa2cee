using Kivo.Logger;
using Pivra;

namespace KivoDeviceSDK;

/// <summary>
/// Keeps what hubs told of their IO devices, a file for each kind and version, so that it needn't be asked again.
/// </summary>
internal sealed class InterrogationCacheManager
{
    private static readonly ILog Logger = LogManager.GetLogger<InterrogationCacheManager>();

    private InterrogationCacheManager()
    {
    }

    public static InterrogationCacheManager Instance { get; } = new();

    public static string CacheDir => Path.Combine(App.World.Folders.TemporaryCache, "KivoDeviceSDK", "Services");

    private static string MarkOfGeneration => Path.Combine(App.World.Folders.TemporaryCache, "KivoDeviceSDK.2");

    /// <summary>The first generation mixed up what simulated and real devices of the same revision had told.</summary>
    public void ClearFirstGeneration()
    {
        if (File.Exists(MarkOfGeneration))
            return;

        ClearCache();
        try
        {
            SafeFile.Write(MarkOfGeneration, "");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Logger.Warn($"The cache will be cleared again: {error.Message}");
        }
    }

    public ServiceInfoCache CacheForService(IOType type, KivoRevision hardwareRevision, KivoRevision firmwareRevision) =>
        CacheForService(new AttachedIOIdentificationKey(type, firmwareRevision, hardwareRevision));

    /// <summary>Reads the file anew each time: what one read-out learns, another one under way doesn't see.</summary>
    public ServiceInfoCache CacheForService(AttachedIOIdentificationKey key)
    {
        var cache = new ServiceInfoCache(key, Path.Combine(CacheDir, key.getIdentifier()));
        cache.Initialize();
        return cache;
    }

    public void ClearCache()
    {
        Logger.Info($"Clearing cache directory {CacheDir} ...");
        try
        {
            Directory.Delete(CacheDir, recursive: true);
        }
        catch (DirectoryNotFoundException)
        {
            // Nothing has been cached yet.
        }
        catch (Exception error)
        {
            Logger.Error($"Error when clearing cache: {error.Message}");
        }
    }
}
