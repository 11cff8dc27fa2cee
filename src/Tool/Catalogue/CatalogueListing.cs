/*
 * Turns the loaded catalogue into lines of text, indented by model, theme and activity. Lines
 * walks the models and hands each theme and activity to LineOf, which puts its unlock conditions
 * into words with Words.
 */
using Halix;

namespace Tool.Catalogue;

/// <summary>The loaded catalogue as an outline, in the order of the menus.</summary>
internal static class CatalogueListing
{
    /// <summary>
    /// Works lazily, so the catalogue has to stay loaded while the lines are read. Without a model
    /// list there are no lines.
    /// </summary>
    public static IEnumerable<string> Lines()
    {
        foreach (var model in DataStorage.ModelList?.Models ?? [])
        {
            yield return model.Type.ToString();
            foreach (var theme in model.ThemeList.AllThemes)
            {
                yield return LineOf(theme, "  ");
                foreach (var activity in theme.ActivityDatas)
                    yield return LineOf(activity, "    ");
            }

            yield return "";
        }
    }

    public static string Words(UnlockCondition condition) => condition switch
    {
        ActivityDependantUnlockCondition after => $"activity {after.DataId}",
        ThemeDependantUnlockCondition after => $"theme {after.ThemeId}",
        FirstConnectedUnlockCondition => "the first start",
        _ => "a condition of no kind",
    };

    /// <summary>
    /// Several conditions are joined, as in "after theme 3 and activity 12". Null entries are
    /// dropped by OfType, and an item with no conditions left counts as open.
    /// </summary>
    private static string LineOf(AbstractProgram item, string indent)
    {
        var conditions = string.Join(" and ", item.UnlockConditions.OfType<UnlockCondition>().Select(Words));
        return $"{$"{indent}{item.Id} {item.ReferenceName}",-36} {(conditions.Length > 0 ? "after " + conditions : "open")}";
    }
}
