using System.Collections;
using Kivo;
using Kivo.Logger;
using Pivra;
using Pivra.Localization;

namespace Halix;

/// <summary>The first picture of the app. Behind it the content is fetched, where a store delivers it apart, and the online services start.</summary>
public sealed class SplashScene : CScene
{
    private const string AppIdentifier = "kivo-pivra";

    private static readonly ILog Logger = LogManager.GetLogger<SplashScene>();
    private static readonly Pause BeforeFetchingAgain = Pause.Seconds(2);

    private bool hasStarted;

    /// <summary>Starts a fetch that has failed again.</summary>
    public static bool OBBDownloadComplete()
    {
        if (string.IsNullOrEmpty(OBBDownloadManager.Error))
            return OBBDownloadManager.IsLoaded;

        OBBDownloadManager.Download();
        return false;
    }

    public override IEnumerator Load()
    {
        yield return World.Scenes.LoadInBackground(SceneChanger.SplashSceneName, additive: false);
    }

    /// <summary>A start in another scene calls it twice: in the change that leads here, and in the boot.</summary>
    public override IEnumerator PostLoad()
    {
        if (hasStarted)
            yield break;

        hasStarted = true;
        if (ConfigurationProvider.NeedsExpansionFile)
            yield return FetchExpansionFile();

        KivoIntegrationHandler.OnPreInitializationComplete += configure => StartRoutine(ConfigureKivoIntegrationHandler(configure));
        World.Scenes.LoadInBackground(ServicesBlueprints.Scene);
    }

    public override IEnumerator Unload()
    {
        yield return World.Scenes.Unload(SceneChanger.SplashSceneName);
    }

    /// <summary>Without bundles it ends undone: the start scene tells of that.</summary>
    private static IEnumerator ConfigureKivoIntegrationHandler(Action<bool, string, string> configure)
    {
        yield return AssetBundleUtility.WaitForInformation();
        if (AssetBundleUtility.Information is null)
            yield break;

        const string name = AssetBundleUtility.ConfigurationBundleName;
        var load = AssetBundleManager.Instance.LoadAssetAsync(name, name, typeof(Configuration));
        yield return load;
        var isOffline = load.GetAsset<Configuration>()?.androidAppStore == AndroidAppStore.TenCent;
        AssetBundleManager.Instance.UnloadAssetBundle(name, force: false);
        configure(isOffline, AppIdentifier, LocalizationManager.GetCulture(""));
    }

    private IEnumerator FetchExpansionFile()
    {
        Logger.Info(FormattableString.Invariant($"{World.Clock.Time}: Starting OBB download"));
        OBBDownloadManager.Download();
        do
            yield return OBBDownloadManager.Error is null ? Pause.NextFrame : BeforeFetchingAgain;
        while (!OBBDownloadComplete());
        Logger.Info(FormattableString.Invariant($"{World.Clock.Time}: Downloading OBB finished"));
    }
}
