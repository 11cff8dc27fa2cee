using Halix;
using Pivra.Localization;
using Tovmark.Localization;

namespace Pivra;

/// <summary>What must live from the first scene to the end for bundles and languages to work.</summary>
public static class ContentRoot
{
    /// <summary>Brings it into a world that hasn't got it yet. The English texts are there a few frames later.</summary>
    /// <param name="store">The store that the build is made for.</param>
    public static void Start(World world, AndroidAppStore store = AndroidAppStore.Development)
    {
        if (AssetBundleManager.Instance is not null)
            return;

        var root = world.CreateObject("Content root");
        root.KeepAcrossScenes();
        root.AddComponent<ConfigurationProvider>(provider => provider.configuration.androidAppStore = store);
        root.AddComponent<AssetBundleManager>();
        root.AddComponent<LocalizationManager>();

        // That there is no stored list of languages is the usual case, and not worth a warning.
        root.AddComponent<LocalizationStarter>(starter => starter.fileVerbose = false);
    }
}
