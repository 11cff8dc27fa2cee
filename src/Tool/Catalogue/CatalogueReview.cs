/*
 * Checks every readable theme and activity record and returns the faults as lines of text.
 * FindFaults reads the records from their bundles, plays the loaded catalogue through to learn
 * what can be unlocked, and then puts each record through the checks for ids, places, locks and
 * named things. Records come from the bundles, but lock and free-play checks also ask DataStorage,
 * so the catalogue must have been loaded before.
 */
using Halix;
using Modules.Common.Json;
using Newtonsoft.Json;
using static Halix.AssetBundleUtility;

namespace Tool.Catalogue;

/// <summary>Finds what the app would pass over in silence. It reads all records itself, since the loader drops those that fit nowhere.</summary>
internal sealed class CatalogueReview(PackedContent content)
{
    /// <summary>
    /// Filled by Read as well as by FindFaults, so unreadable records come first. It is never
    /// emptied, so use an instance for one call.
    /// </summary>
    private readonly List<string> faults = [];

    /// <summary>Each fault begins with the source that has it.</summary>
    public List<string> FindFaults()
    {
        // Without a loaded catalogue the later checks have nothing to ask, so the loader's error
        // is the only fault.
        if (DataStorage.Error is { } error)
            return [error];

        var themes = Read<ActivityTheme>(ThemeBundleName);
        var activities = Read<ActivityData>(ActivitiesBundleName);
        List<(string Source, AbstractProgram Item)> all = [.. themes, .. activities];
        var reachable = PlayThrough();
        var named = new NamedThings(content);

        foreach (var (source, item) in all)
        {
            IEnumerable<string> found =
            [
                .. IdFaults(item, all.Where(other => other.Item != item)),
                .. item is ActivityTheme theme ? ThemeFaults(theme, activities.Select(entry => entry.Item)) : PlaceFaults(item, themes.Select(entry => entry.Item)),
                .. LockFaults(item, reachable),
                .. named.MissingIn(item),
            ];
            faults.AddRange(found.Distinct().Select(fault => $"{source}: {fault}"));
        }

        return faults;
    }

    /// <summary>
    /// Themes and activities share one range of numbers. If both a theme and an activity have the
    /// id 12, each is reported with the other's source. An id of 0 counts as none and isn't
    /// compared.
    /// </summary>
    private static IEnumerable<string> IdFaults(AbstractProgram item, IEnumerable<(string Source, AbstractProgram Item)> others) => item.Id == 0
        ? ["It has no id."]
        : others.Where(other => other.Item.Id == item.Id).Select(other => $"Its id {item.Id} is also that of {other.Source}.");

    private static IEnumerable<string> ThemeFaults(ActivityTheme theme, IEnumerable<ActivityData> activities)
    {
        // The id alone isn't enough: an activity with that id for another model still leaves a gap
        // in this theme.
        foreach (var id in theme.ActivityDataIds.Where(id => !activities.Any(activity => activity.Id == id && activity.Model == theme.Model)))
            yield return $"It lists the activity {id}, which {theme.Model} hasn't got.";

        // The catalogue holds one free-play theme per model, so the fault goes to the theme that
        // wasn't taken and names the one that was.
        if (theme.IsFreePlay && DataStorage.ModelList!.GetThemes(theme.Model)?.FreePlayTheme is { } used && used.Id != theme.Id)
            yield return $"{theme.Model} has another theme for free play, {used.Id}.";
        if (theme.ActivityDataIds.Length > DataStorage.Config!.ActivityPassRotations.Length)
            yield return "It has more activities than the configuration has rotations for their tiles.";
    }

    /// <summary>
    /// An activity belongs in exactly one theme of its own model. None is a fault, and so are two,
    /// as in "Several themes list it: 3, 7."
    /// </summary>
    private static IEnumerable<string> PlaceFaults(AbstractProgram activity, IEnumerable<ActivityTheme> themes) =>
        themes.Where(theme => theme.Model == activity.Model && theme.IndexOf(activity.Id) >= 0).Select(theme => theme.Id).ToList() switch
        {
            [] => [$"No theme of {activity.Model} lists it."],
            [_] => [],
            var ids => [$"Several themes list it: {string.Join(", ", ids)}."],
        };

    private static IEnumerable<string> LockFaults(AbstractProgram item, HashSet<int> reachable)
    {
        // The condition for the first start names no theme or activity, so it is left out of the
        // search for missing ones.
        var unknown = item.UnlockConditions.OfType<UnlockCondition>().Where(condition => condition is not FirstConnectedUnlockCondition && condition.GetAbstractProgram() is null).ToList();
        if (unknown.Count > 0)
            return unknown.Select(condition => $"It waits for {CatalogueListing.Words(condition)}, which the catalogue hasn't got.");

        // PlayThrough sees only the loaded catalogue, so a record that isn't in it can't be judged
        // as locked for good.
        var isListed = DataStorage.GetActivity(item.Id) is not null || DataStorage.GetTheme(item.Id) is not null;
        return isListed && !reachable.Contains(item.Id) ? ["It stays locked however much a child plays."] : [];
    }

    /// <summary>Completes whatever is open, until nothing more opens.</summary>
    /// <returns>The ids of all that has opened.</returns>
    private static HashSet<int> PlayThrough()
    {
        Prefs.SetIsFirstTimeOpen(false);
        var opened = new HashSet<int>();
        // Starting at -1 forces a first pass, and a pass that adds nothing ends the loop. If A
        // waits for B, which comes later in an open theme, the first pass completes B, the second
        // opens A, and the third finds nothing new.
        for (var known = -1; known < opened.Count;)
        {
            known = opened.Count;
            foreach (var theme in DataStorage.ModelList!.Models.SelectMany(model => model.ThemeList.AllThemes).Where(theme => theme.IsUnlocked()))
            {
                opened.Add(theme.Id);
                // The order in the filter matters: Add comes second, so a locked activity isn't
                // recorded, and its result keeps an activity from being completed again in later
                // passes. The filter runs lazily, so completing one activity can open the next
                // within the same pass.
                foreach (var activity in theme.ActivityDatas.Where(activity => activity.IsUnlocked() && opened.Add(activity.Id)))
                    activity.SetCompleted(true);
            }
        }

        return opened;
    }

    private List<(string Source, T Item)> Read<T>(string bundleName) where T : AbstractProgram
    {
        var records = new List<(string, T)>();
        // The bundles also hold predefined programs, which aren't records and would fail to parse
        // as such.
        foreach (var (path, text) in content.TextsOf(bundleName).Where(asset => !IsPredefinedProgramAsset(asset.Key)))
        {
            var source = path["Assets/".Length..];
            try
            {
                // An empty record parses to null and is turned into a JsonException, so it is
                // reported like a malformed one and reading goes on with the next.
                records.Add((source, PivraJsonParser.Parser.DeserializeJson<T>(text) ?? throw new JsonException("It is empty.")));
            }
            catch (JsonException error)
            {
                faults.Add($"{source}: It can't be read. {error.Message}");
            }
        }

        return records;
    }
}
