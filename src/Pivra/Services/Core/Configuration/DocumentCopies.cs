using Kivo.Core.Native;
using Kivo.Logger;
using Pivra;

namespace Kivo.Core.Configuration;

/// <summary>The cached and the built-in copy of one document. "Last-Modified" is known only while it describes the cached one.</summary>
/// <param name="source">
/// The address of the application configuration, from which all documents follow. Copies of another source don't count:
/// they would go on leading to real services after the settings file is gone.
/// </param>
internal sealed class DocumentCopies(ConfigurationSettings settings, ISettingsStorage storage, string source)
{
    private static readonly ILog Logger = LogManager.GetLogger<ConfigurationManager>();

    /// <summary>A set-top box gives apps no folder that lasts.</summary>
    private static bool CanCache => App.World.Platform.Name != PlatformNames.TvOS;

    private string CachedPath => Path.Combine(ApplicationPaths.GetCachedConfigsPaths(), settings.configurationName);

    /// <param name="whenCorrupted">What the log says of a copy that is there and can't be read.</param>
    public T? ReadCached<T>(Func<string, T> parse, string whenCorrupted)
        where T : class
    {
        try
        {
            if (CanCache && storage.GetString(settings.sourceKey, source) == source && File.Exists(CachedPath) && File.ReadAllText(CachedPath) is { Length: > 0 } text)
                return parse(text);
        }
        catch (Exception)
        {
            Logger.Error(whenCorrupted);
        }

        storage.DeleteKey(settings.backendCacheIDKey);
        return null;
    }

    public string? ReadBuiltIn()
    {
        var platform = App.World.Platform.Name;
        var name = settings.supportedPlatformNames.Contains(platform) ? settings.configurationName + platform : settings.DefaultConfigurationName;
        return TextFileUtility.ReadAllTextOfBundledFile(settings.configurationDirectoryPath + name);
    }

    /// <summary>Null when the cached copy doesn't answer that question.</summary>
    public string? LastModified(string locale, string address) =>
        storage.GetString(settings.localeKey) == locale && storage.GetString(settings.addressKey) == address
        && storage.GetString(settings.backendCacheIDKey) is { Length: > 0 } stored ? stored : null;

    /// <summary>A copy that can't be written is logged: the document is in force for this run all the same.</summary>
    public void Keep(DownloadedDocument document)
    {
        if (!CanCache)
            return;

        try
        {
            storage.DeleteKey(settings.backendCacheIDKey);
            SafeFile.Write(CachedPath, document.Text);
            storage.SetString(settings.sourceKey, source);
            storage.SetString(settings.localeKey, document.Locale);
            storage.SetString(settings.addressKey, document.Address);
            if (document.LastModified is not null)
                storage.SetString(settings.backendCacheIDKey, document.LastModified);
            storage.Save();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Logger.Error($"The configuration document {settings.configurationName} could not be cached: {error.Message}");
        }
    }
}
