using System.Collections;
using Kivo.Logger;
using Modules.Common.Json;
using Newtonsoft.Json;
using Pivra;
using static Halix.AssetBundleUtility;

namespace Halix;

/// <summary>Reads themes, activities and the configuration from their bundles, and gives each theme its activities.</summary>
public sealed class DeviceActivityLoader : ActivityLoader
{
    private static readonly ILog Logger = LogManager.GetLogger<DeviceActivityLoader>();

    private ModelList models = new();

    public override void Load(Action<DataStorageContent>? onLoaded)
    {
        models = new ModelList();
        Error = null;
        CoroutineRunner.GetOrCreate().RunCoroutine(DoLoad(onLoaded));
    }

    /// <summary>Adds the activity if the theme lists it. Free play keeps the order of the bundle; other themes are sorted.</summary>
    public bool TrySetThemeActivityData(ActivityTheme theme, ActivityData activityData)
    {
        if (theme.IndexOf(activityData) < 0)
            return false;

        ActivityData[] activities = [.. theme.ActivityDatas, activityData];
        theme.SetActivityData(theme.IsFreePlay ? activities : Sorted(activities), setIds: false);
        return true;
    }

    private static T[] Sorted<T>(T[] items) where T : AbstractProgram => [.. items.Order<T>(Comparer<AbstractProgram>.Default)];

    private static T? Parse<T>(TextResource asset) where T : class
    {
        try
        {
            return PivraJsonParser.Parser.DeserializeJson<T>(asset.Text);
        }
        catch (JsonException error)
        {
            Logger.Warn($"DoLoad - {asset.Name} can't be read: {error.Message}");
            return null;
        }
    }

    private IEnumerator DoLoad(Action<DataStorageContent>? onLoaded)
    {
        Logger.Verbose("DoLoad - Waiting for assetBundleUtility.Information");
        yield return WaitForInformation();
        if (Fails(AssetBundleUtility.Error))
            yield break;

        Logger.Verbose("DoLoad - Waiting for Theme assets to be loaded");
        yield return ReadTexts(ThemeBundleName, AddThemes);
        if (Error is not null || Fails(models.Count == 0 ? "It has no themes." : null))
            yield break;

        Logger.Verbose("DoLoad - Waiting for Activity assets to be loaded");
        yield return ReadTexts(ActivitiesBundleName, AddActivities);
        if (Error is not null)
            yield break;

        var load = AssetBundleManager.Instance.LoadAssetAsync(ConfigurationBundleName, ConfigurationBundleName, typeof(Configuration));
        yield return load;
        var config = load.GetAsset<Configuration>();
        if (!Fails(load.Error ?? (config is null ? "It has no configuration." : null)))
            onLoaded?.Invoke(new DataStorageContent(models, config));
    }

    private IEnumerator ReadTexts(string bundleName, Action<TextResource[]> take)
    {
        var load = AssetBundleManager.Instance.LoadAllAssetsAsync(bundleName, typeof(TextResource));
        yield return load;
        if (!Fails(load.Error))
            take(load.GetAllAssets<TextResource>() ?? []);
        AssetBundleManager.Instance.UnloadAssetBundle(bundleName, force: false);
    }

    private bool Fails(string? reason)
    {
        if (reason is not null)
            Logger.Error(Error = "The catalogue can't be loaded. " + reason);
        return reason is not null;
    }

    private void AddThemes(TextResource[] assets)
    {
        foreach (var asset in assets)
        {
            if (Parse<ActivityTheme>(asset) is { } theme)
                Add(theme);
            else
                Logger.Warn("DoLoad - Deserialized theme is null");
        }
    }

    private void Add(ActivityTheme theme)
    {
        if (!models.Contains(theme.Model))
            models.Add(new ModelListEntry(theme.Model, new ActivityThemeList(theme.Model)));

        var themes = models.GetThemes(theme.Model)!;
        if (theme.IsFreePlay)
            themes.SetFreePlay(theme);
        else
            themes.Set(Sorted([.. themes.Themes, theme]));
    }

    private void AddActivities(TextResource[] assets)
    {
        var programs = Array.FindAll(assets, asset => IsPredefinedProgramAsset(asset.Name));
        var records = Array.FindAll(assets, asset => !IsPredefinedProgramAsset(asset.Name));
        Logger.Debug($"DoLoad - Found {records.Length} activity assets, and {programs.Length} predefined program assets.");
        foreach (var asset in records)
        {
            if (Parse<ActivityData>(asset) is not { Id: not 0 } activity)
            {
                Logger.Warn("DoLoad - Deserialized activity is null or ID was zero");
                continue;
            }

            if (Array.Find(programs, program => program.Name.Contains($"Activity_{activity.Id}_PredefinedProgram")) is { } own)
                activity.PredefinedProgram = own.Text;
            Add(activity);
        }
    }

    /// <summary>It joins the first theme that lists it, free play before all others; or none.</summary>
    private void Add(ActivityData activity)
    {
        var themes = models.GetThemes(activity.Model);
        if (themes?.FreePlayTheme is { } freePlay && TrySetThemeActivityData(freePlay, activity))
            return;
        if (themes?.FreePlayTheme is null && App.World.Platform.IsDebugBuild && activity.Model != ModelType.GettingStarted)
            Logger.Debug($"Freeplay is null for model: {activity.Model}.");

        foreach (var theme in themes?.Themes ?? [])
        {
            if (TrySetThemeActivityData(theme, activity))
                return;
        }
    }
}
