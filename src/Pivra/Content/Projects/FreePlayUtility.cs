using System.Collections;
using System.Globalization;
using Kivo.Logger;
using Pivra;
using Pivra.Services.Sync;
using Utilities;

namespace Halix;

/// <summary>The user's own projects: those of each model's free play, and those of the creative canvas.</summary>
public static partial class FreePlayUtility
{
    public const int CreativeCanvasEmptyTemplateID = 1021025295;

    /// <summary>How the names of the icons begin that belong to templates.</summary>
    public const string TemplateIcon = "TemplateIcon";

    private static readonly ILog Logger = LogManager.GetLogger(typeof(FreePlayUtility));

    /// <summary>The activities in whose folders projects lie, and from whose programs they are made.</summary>
    public static List<ActivityData> Templates => [.. ModelsWithProjects.SelectMany(GetUserActivities)];

    /// <summary>The folders that lie where projects do, whether or not they can be read.</summary>
    public static IEnumerable<string> ProjectPaths => Templates.Select(PathUtility.ActivityFolderPath).Where(Directory.Exists).SelectMany(Directory.GetDirectories);

    private static IEnumerable<ModelType> ModelsWithProjects => Enum.GetValues<ModelType>().Except([ModelType.GettingStarted, ModelType.Generic]);

    /// <summary>The name of its folder.</summary>
    public static string GetProjectID(SorelProjectFolder project) => project.FolderPath[(project.FolderPath.LastIndexOf('/') + 1)..];

    /// <summary>The activity in whose folder it lies; none when the catalogue doesn't know that.</summary>
    public static ActivityData? GetProjectTemplateActivity(SorelProjectFolder project) =>
        int.TryParse(project.GetActivityID(), CultureInfo.InvariantCulture, out var id) ? DataStorage.GetActivity(id) : null;

    public static ModelType GetModelTypeFromProjectFolder(SorelProjectFolder project) =>
        GetProjectTemplateActivity(project)?.Model ?? throw new InvalidOperationException($"{project.FolderPath} lies in the folder of no activity.");

    /// <summary>The activities in whose folders the model's projects lie.</summary>
    public static ActivityData[] GetUserActivities(ModelType model)
    {
        var themes = DataStorage.ModelList?.GetThemes(model);
        return (model == ModelType.CreativeCanvas ? themes?.Themes.FirstOrDefault() : themes?.FreePlayTheme)?.ActivityDatas ?? [];
    }

    public static List<SorelProjectFolder> GetUserProjects() => [.. ModelsWithProjects.SelectMany(GetUserProjectsByModel)];

    public static List<SorelProjectFolder> GetUserProjectsByModel(ModelType model) =>
        [.. GetUserActivities(model).SelectMany(ProjectsOf).Where(project => !project.IsDefaultActivity)];

    /// <summary>Whether it is the user's to see. Others who have logged in on this device have projects here too.</summary>
    public static bool IsShown(SorelProjectFolder project) => project.DoesFolderStillExist() && !project.IsDefaultActivity
        && (KivoIntegrationHandler.Instance is not { OfflineMode: false } || project.PivraProjectMetaData is null || SynchronisationUtil.IsVisible(project));

    /// <summary>Those of all user projects of its model.</summary>
    public static List<string> GetUsedActivityProjectNames(SorelProjectFolder project) => NamesOf(GetUserProjectsByModel(GetModelTypeFromProjectFolder(project)));

    /// <summary>Those of all projects in its folder, its own program's too.</summary>
    public static List<string> GetUsedActivityProjectNames(ActivityData activity) => NamesOf(ProjectsOf(activity));

    /// <summary>None when it isn't installed.</summary>
    public static SorelProjectFolder? GetCreativeCanvasEmptyProject() => GetUserActivities(ModelType.CreativeCanvas)
        .Where(activity => activity.Id == CreativeCanvasEmptyTemplateID).SelectMany(ProjectsOf).FirstOrDefault(project => project.IsDefaultActivity);

    /// <param name="deleteRemotely">Whether the user's other devices are to lose it too.</param>
    public static void DeleteActivity(SorelProjectFolder project, bool deleteRemotely)
    {
        if (!Directory.Exists(project.FolderPath))
            return;

        if (!deleteRemotely)
        {
            project.DeleteProject();
            return;
        }

        ProjectState? known = null;
        project.TryChange(() => known = new ProjectState(project.FolderPath));
        if (!CloudMark.LeaveToOthers(project))
            project.DeleteProject();
        SynchronisationController.Instance?.PivraProjectsAppStateSynchroniser.OnProgramDeleted(project.GetProjectID(), known);
    }

    /// <returns>What is wrong with it; none when it can be opened.</returns>
    public static string? ValidateUserProject(SorelProjectFolder project, bool deleteIfInvalid)
    {
        if (ZIBHub.Instance.ValidateProject(project) is not { } error)
            return null;

        Logger.Error($"Validation failed for project {project.PivraProjectMetaData?.id} with error: {error}");
        if (deleteIfInvalid && SorelProjectFolder.CanBeRead(project.FolderPath))
            DeleteActivity(project, deleteRemotely: false);
        return error;
    }

    public static void ValidateUserProjects(bool deleteIfInvalid) => GetUserProjects().ForEach(project => ValidateUserProject(project, deleteIfInvalid));

    /// <summary>Of projects that weren't left, but cut off.</summary>
    public static void DrawMissingThumbnails()
    {
        foreach (var project in GetUserProjects().Where(project => ProjectThumbnail.DateOf(project) is null))
            project.GenerateThumbnail();
    }

    public static void UnlockAllFreePlayPalettes()
    {
        foreach (var model in (DataStorage.ModelList?.Models ?? []).Where(model => model.Type is not (ModelType.GettingStarted or ModelType.CreativeCanvas)))
            UnlockFreePlayPalette(model.Type);
    }

    public static void UnlockFreePlayPalette(ModelType model)
    {
        if (DataStorage.ModelList?.GetThemes(model) is not { FreePlayTheme: { } freePlay } themes)
            return;

        foreach (var theme in themes.Themes.Where(theme => theme.IsUnlocked()))
            UnlockTheme(theme, freePlay);
    }

    /// <summary>Brings the blocks of the theme's completed activities into free play's palette.</summary>
    public static void UnlockTheme(ActivityTheme theme, ActivityTheme freePlay)
    {
        if (theme.ActivityDatas.Length == 0 || freePlay.ActivityDatas is not [var target, ..])
        {
            Logger.Error($"No activity data present for free play theme with ID = {theme.Id} and model = {theme.Model}");
            return;
        }

        foreach (var activity in theme.ActivityDatas.Where(Prefs.GetActivityCompleted))
        {
            if (PaletteJsonParser.UnlockBlocksToFreePlayPalette(activity, target) is { } merged)
                SafeFile.Write(PathUtility.ActivityPalettePath(target), merged);
        }
    }

    /// <summary>The name under which its icon is loaded from the bundle of icons.</summary>
    public static string GetProjectIconKey(SorelProjectFolder project, bool lookInSyncRecord)
    {
        if (lookInSyncRecord && project.PivraProjectMetaData?.icon is { Length: > 0 } chosen)
            return chosen;

        return Prefs.GetFreeplayActivityIcon(project.FolderPath) is { Length: > 0 } stored ? stored : GetNewProjectIconName(project);
    }

    /// <summary>That of its template, or else any; empty while the icons aren't known.</summary>
    public static string GetNewProjectIconName(SorelProjectFolder project)
    {
        var names = AssetBundleManager.Instance?.FreePlayProjectIconNames ?? [];
        return GetProjectTemplateActivity(project)?.ReferenceName switch
        {
            null => Path.GetFileName(AnyOf(names)),
            "Steering Vehicle" => TemplateIcon + "01.png",
            "Walker" => TemplateIcon + "02.png",
            "Gate" => TemplateIcon + "03.png",
            _ => AnyOf(Array.FindAll(names, name => !name.Contains(TemplateIcon, StringComparison.OrdinalIgnoreCase))),
        };
    }

    /// <summary>What all forms of an icon's key have in common: they are stored with and without path and extension.</summary>
    public static string IconNameOf(string key) => PathUtility.FileNameWithoutExtension(key);

    /// <param name="callback">Gets none when there is no icon of the project's key.</param>
    public static IEnumerator GetProjectIcon(SorelProjectFolder project, Action<Sprite?> callback)
    {
        if (IconNameOf(GetProjectIconKey(project, lookInSyncRecord: true)) is not { Length: > 0 } name || AssetBundleManager.Instance is not { } bundles)
        {
            callback(null);
            yield break;
        }

        var load = bundles.LoadAssetAsync(AssetBundleUtility.FreeplayIconsBundleName, name, typeof(Sprite));
        yield return load;
        bundles.UnloadAssetBundle(AssetBundleUtility.FreeplayIconsBundleName, force: false);
        callback(load.GetAsset<Sprite>());
    }

    private static List<SorelProjectFolder> ProjectsOf(ActivityData activity) => ZIBHub.Instance?.GetProjectsForActivity(activity) ?? [];

    private static List<string> NamesOf(List<SorelProjectFolder> projects) => [.. projects.Select(project => project.MetaData?.name).OfType<string>()];

    private static string AnyOf(string[] names) => names.Length > 0 ? ProjectNameUtility.GetRandomIndex(names) : "";
}
