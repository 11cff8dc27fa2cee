namespace Halix;

/// <summary>Walks the loaded catalogue, for checks of the content: model by model, each with its free play last.</summary>
public static class TestUtility
{
    private static IEnumerable<ActivityTheme> Themes => (DataStorage.ModelList?.Models ?? []).SelectMany(model => model.ThemeList.AllThemes).Where(theme => theme.IsIncluded());

    public static string CollectiveMessagesToString(IEnumerable<string> messages) => string.Concat(messages.Select(message => message + "\n"));

    public static List<ActivityData> GetAllActivities() => [.. Themes.SelectMany(theme => theme.ActivityDatas).Where(activity => activity.IsIncluded())];

    public static void TestOnAllActivities(Action<ActivityData> action) => GetAllActivities().ForEach(action);

    public static void TestOnAllThemes(Action<ActivityTheme> action) => Themes.ToList().ForEach(action);
}
