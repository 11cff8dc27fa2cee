using Modules.Common.Singletons;

namespace Halix;

public sealed class ConfigurationProvider : SceneSingleton<ConfigurationProvider>
{
    [Authored]
    public Configuration configuration = new();

    /// <summary>Whether the content comes in the store's expansion file, so that none can be read before that is there.</summary>
    public static bool NeedsExpansionFile => Instance?.configuration.androidAppStore == AndroidAppStore.GooglePlay;
}
