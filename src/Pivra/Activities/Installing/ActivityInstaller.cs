using System.Collections;
using Modules.Common.Singletons;
using Modules.Common.Versioning;
using Utilities;

namespace Halix;

/// <summary>
/// Copies the block library and each activity's own program out of the bundles into the user's data, where they are ordinary
/// folders. Of an activity's folder it only ever touches "Code", since the child's projects lie beside that, and there new
/// content replaces no program that still loads.
/// </summary>
public sealed partial class ActivityInstaller : SceneSingleton<ActivityInstaller>
{
    private const float ShareOfBlocks = 0.5f;
    private const float ShareOfActivities = 0.25f;

    private EInstallSetting _installSetting = EInstallSetting.Blocks;
    private bool hasFailed;

    public event Action? onInstallationStarted;

    /// <summary>Also when there was nothing to install.</summary>
    public event Action? onInstallationCompleted;

    /// <summary>With a text for developers that names what is being copied.</summary>
    public event Action<string>? onInstallContentStarted;

    public event Action<float>? onProgressChanged;

    [Flags]
    public enum EInstallSetting
    {
        Blocks = 1,
        Activities = 2,
    }

    /// <summary>Whether a full installation runs.</summary>
    public bool IsInstalling { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float Progress
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            onProgressChanged?.Invoke(field);
        }
    }

    private static AssetBundleManager Bundles => AssetBundleManager.Instance;

    /// <summary>
    /// Installs all that the loaded catalogue lists. If this app's content is there already, only the templates that have changed since. When
    /// <see cref="AssetBundleUtility.Error"/> tells that the bundles are unknown, it ends without an event.
    /// </summary>
    public IEnumerator DoInstallEverything()
    {
        yield return AssetBundleUtility.WaitForInformation();
        if (AssetBundleUtility.Information is not { } information)
            yield break;

        var version = VersioningUtil.GetApplicationVersion();
        if (IsInstalled(version, information.buildID))
        {
            foreach (var template in FreePlayUtility.Templates.Where(template => !InstalledTemplates.IsIntact(template)))
                yield return InstallActivity(template, overwrite: false);
        }
        else
        {
            yield return Install(information);
            if (!hasFailed)
            {
                FreePlayUtility.Templates.ForEach(InstalledTemplates.NoteIntact);
                Prefs.SetInstalledAssetBundlesBuildID(information.buildID);
                Prefs.SetInstalledVersion(version);
                Prefs.Save();
            }
        }

        onInstallationCompleted?.Invoke();
    }

    /// <param name="overwrite">Whether all else in its "Code" goes.</param>
    public IEnumerator InstallActivity(ActivityData activity, bool overwrite)
    {
        hasFailed = false;
        yield return DoInstallActivity(activity, overwrite);
        if (DataStorage.GetThemeOf(activity) is { IsFreePlay: true })
            Attempt(() => FreePlayUtility.UnlockFreePlayPalette(activity.Model));
        if (!hasFailed && FreePlayUtility.Templates.Contains(activity))
            InstalledTemplates.NoteIntact(activity);
    }

    private static bool IsInstalled(Version version, string buildId)
    {
        var (installedVersion, installedId) = (Prefs.GetInstalledVersion(), Prefs.GetInstalledAssetBundlesBuildID());
        Logger.Debug($"Current version: {version}, Installed version: {installedVersion}");
        Logger.Debug($"Current asset bundle build ID: {buildId}, Installed asset bundle build ID: {installedId}");
        Logger.Debug("Install path: " + PathUtility.InstallRootPath);
        return installedVersion >= version && installedId.Length > 0 && installedId == buildId;
    }

    private static void RemoveUnlistedActivities(ActivityTheme theme, string themeFolder)
    {
        foreach (var folder in Directory.GetDirectories(themeFolder))
        {
            if (Array.Exists(theme.ActivityDatas, activity => Path.GetFileName(folder) == "Activity_" + activity.Id))
                continue;

            SafeFile.DeleteFolder(Path.Combine(folder, PathUtility.DefaultActivityProjectName));
            if (!Directory.EnumerateFileSystemEntries(folder).Any())
                Directory.Delete(folder);
        }
    }

    private static float ProgressOf(ActivityData activity)
    {
        var models = DataStorage.ModelList!;
        return ShareOfActivities / Math.Max(1, models.Count - 1) / models.GetThemes(activity.Model)!.Count / DataStorage.GetThemeOf(activity)!.ActivityDatas.Length;
    }

    private IEnumerator Install(AssetBundleInformation information)
    {
        onInstallationStarted?.Invoke();
        if (World.Platform.Name is "Android" or "iOS")
            _installSetting = EInstallSetting.Blocks | EInstallSetting.Activities;
        (IsInstalling, hasFailed, Progress) = (true, false, 0);

        Logger.Debug(World.Clock.Time + ": Installing blocks...");
        if (_installSetting.HasFlag(EInstallSetting.Blocks))
            yield return InstallBlockLibrary(information.blockBundles);
        yield return null;

        Logger.Debug(World.Clock.Time + ": Installing activities...");
        if (_installSetting.HasFlag(EInstallSetting.Activities))
        {
            foreach (var theme in (DataStorage.ModelList?.Models ?? []).Where(model => model.Type != ModelType.Generic).SelectMany(model => model.ThemeList.AllThemes))
                yield return InstallTheme(theme);
        }

        yield return null;
        Attempt(FreePlayUtility.UnlockAllFreePlayPalettes);
        (IsInstalling, Progress) = (false, 1);
    }

    private IEnumerator InstallTheme(ActivityTheme theme)
    {
        var folder = PathUtility.InstallRootPath + PathUtility.CombinedPath(theme);
        if (Attempt(() => Directory.CreateDirectory(folder)) && !theme.IsFreePlay)
            Attempt(() => RemoveUnlistedActivities(theme, folder));

        foreach (var activity in theme.ActivityDatas)
            yield return DoInstallActivity(activity, overwrite: false);
    }

    private IEnumerator DoInstallActivity(ActivityData activity, bool overwrite)
    {
        var (name, tag) = (PathUtility.CombinedPath(activity), activity.ProgramAssetBundleTag);
        Attempt(() => Directory.CreateDirectory(PathUtility.ActivityFolderPath(activity)));
        onInstallContentStarted?.Invoke($"Model: {activity.Model} Activity: {activity.Id}");
        Progress += ProgressOf(activity);
        if (tag.Length == 0)
        {
            Logger.Debug($"Not installing activity: {name} because no bundle were found for the bundle tag");
            yield break;
        }

        var load = Bundles.LoadAllAssetsAsync(tag, type: null);
        yield return load;

        // What lies there goes only when there is something to put in its place.
        var assets = load.GetAllAssets();
        var written = overwrite ? assets : assets is null ? null : ChildrensPrograms.WithoutChildsWork(activity, assets);
        WriteProgram(PathUtility.DefaultActivityZIBFolderPath(activity), [.. written ?? []], overwrite && assets is not null);
        if (assets is null)
        {
            Logger.Warn($"Contents equals null in: {name}. Is there any content in the bundle or does the bundle even exist?");
        }
        else
        {
            Array.ForEach(assets, Release);
            yield return null;
        }

        Bundles.UnloadAssetBundle(tag, force: false);
    }
}
