namespace Halix;

/// <summary>The themes of one model.</summary>
public sealed class ActivityThemeList(ModelType model)
{
    public ModelType Model { get; set; } = model;

    /// <summary>All but the one for free play, in the order of the menu.</summary>
    public ActivityTheme[] Themes { get; private set; } = [];

    public ActivityTheme? FreePlayTheme { get; private set; }

    /// <summary>The places in the menu: free play has one whether it exists or not.</summary>
    public int Count => Themes.Length + 1;

    /// <summary>The ordinary themes, then the one for free play.</summary>
    public IEnumerable<ActivityTheme> AllThemes => FreePlayTheme is null ? Themes : Themes.Append(FreePlayTheme);

    public void Set(ActivityTheme[] themes) => Themes = themes;

    public void SetFreePlay(ActivityTheme theme)
    {
        if (theme.IsFreePlay)
            FreePlayTheme = theme;
    }

    public void Add(ActivityTheme theme) => Themes = [.. Themes, theme];

    public void Clear() => Themes = [];

    public ActivityTheme? GetTheme(int themeId) => FindTheme(theme => theme.Id == themeId);

    public ActivityTheme? GetActivityTheme(int activityId) => FindTheme(theme => theme.HasActivity(activityId));

    public ActivityData? GetActivityData(int activityId) => AllThemes.SelectMany(theme => theme.ActivityDatas).FirstOrDefault(data => data.Id == activityId);

    public void SetTheme(ActivityTheme theme) => Themes = Array.ConvertAll(Themes, known => known.Id == theme.Id ? theme : known);

    public void SetActivityData(ActivityData data)
    {
        if (Array.Find(Themes, theme => theme.HasActivity(data.Id))?.ActivityDatas is { } activities)
            activities[Array.FindIndex(activities, known => known.Id == data.Id)] = data;
    }

    public bool Contains(ActivityTheme theme) => IndexOf(theme) >= 0;

    public int IndexOf(ActivityTheme theme) => IndexOf(theme.Id);

    public int IndexOf(int themeId) => Array.FindIndex(Themes, theme => theme.Id == themeId);

    public ActivityData[]? TryGetActivities(ActivityTheme theme) => Contains(theme) ? theme.ActivityDatas : null;

    public bool HasPlayedAnyActivities() => Array.Exists(Themes, theme => theme.HasPlayedAnyActivities());

    private ActivityTheme? FindTheme(Predicate<ActivityTheme> isWanted) =>
        FreePlayTheme is not null && isWanted(FreePlayTheme) ? FreePlayTheme : Array.Find(Themes, isWanted);
}
