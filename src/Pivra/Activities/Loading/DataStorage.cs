using Modules.Common.Json;
using Pivra;

namespace Halix;

/// <summary>Holds the catalogue and the content's configuration once they are loaded.</summary>
public static class DataStorage
{
    private static readonly ClassWide<ModelList?> LoadedModels = new();
    private static readonly ClassWide<Configuration?> LoadedConfig = new();
    private static readonly ClassWide<ActivityLoader?> Loader = new();

    static DataStorage() => App.Ended += () => onReload = null;

    public static event Action? onReload;

    /// <summary>None while a load is under way.</summary>
    public static ModelList? ModelList => LoadedModels.Value;

    /// <summary>Stays while a load is under way.</summary>
    public static Configuration? Config => LoadedConfig.Value;

    public static bool IsReady => ModelList is { Count: > 0 };

    /// <summary>Why the last load has ended without a catalogue. Whoever waits for <see cref="IsReady"/> watches this too.</summary>
    public static string? Error => Loader.Value?.Error;

    private static IEnumerable<ActivityThemeList> ThemeLists => (ModelList?.Models ?? []).Select(model => model.ThemeList);

    /// <summary>Of loads that overlap, the last one counts.</summary>
    public static void Reload()
    {
        var loader = Loader.Value = new DeviceActivityLoader();
        LoadedModels.Value = null;
        loader.Load(content =>
        {
            if (Loader.Value == loader)
                OnLoaded(content);
        });
    }

    public static void OnLoaded(DataStorageContent content)
    {
        LoadedModels.Value = content.Models;
        LoadedConfig.Value = content.Config;
        onReload?.Invoke();
    }

    public static ActivityData? GetActivity(int id) => ThemeLists.Select(themes => themes.GetActivityData(id)).FirstOrDefault(found => found is not null);

    public static ActivityTheme? GetTheme(int id) => ThemeLists.Select(themes => themes.GetTheme(id)).FirstOrDefault(found => found is not null);

    /// <summary>The theme of the activity's model that holds it.</summary>
    public static ActivityTheme? GetThemeOf(ActivityData data) => ModelList?.GetThemes(data.Model)?.GetActivityTheme(data.Id);

    public static ActivityTheme[] GetOtherThemes(ModelType type, ActivityTheme theme) => Array.FindAll(ThemesOf(type), other => other.Id != theme.Id);

    public static ActivityData[] GetActivitiesFromOtherThemes(ModelType type, ActivityTheme theme) =>
        [.. GetOtherThemes(type, theme).SelectMany(other => other.ActivityDatas)];

    public static ActivityData[] GetOtherActivities(ModelType type, ActivityData data) =>
        [.. ThemesOf(type).SelectMany(theme => theme.ActivityDatas).Where(other => other.Id != data.Id)];

    public static T? LoadFile<T>(string path) => PivraJsonParser.Parser.DeserializeJson<T>(File.ReadAllText(path));

    private static ActivityTheme[] ThemesOf(ModelType type) => ModelList?.GetThemes(type)?.Themes ?? [];
}
