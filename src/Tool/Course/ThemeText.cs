using Halix;
using Newtonsoft.Json.Linq;

namespace Tool.Course;

/// <summary>A theme as its author writes it. Its activities are the folders beside its text, in the order of their ids.</summary>
internal sealed class ThemeText(string folder)
{
    public const string FileName = "theme.txt";

    public Card Card { get; } = new(Path.Combine(folder, FileName), "id", "name", "story", "after", "freeplay");

    public string Name => Path.GetFileName(folder);

    public int Id => Card["id"].Number;

    public List<ActivityText> Activities { get; } = [.. Directory.GetDirectories(folder).Select(found => new ActivityText(found)).OrderBy(activity => activity.Id)];

    public bool IsFreePlay => Card.Find("freeplay") is not null;

    /// <summary>What themes and activities have alike.</summary>
    /// <param name="usuallyAfter">The activity that unlocks it, unless its text names another, or "nothing".</param>
    public static JObject Heading(Card card, ModelType model, int? usuallyAfter, string picture)
    {
        var after = card.Find("after") is { } named ? named.Text == "nothing" ? null : named.Number : usuallyAfter;
        return new JObject
        {
            ["_id"] = card["id"].Number,
            ["_referenceName"] = card["name"].Text,
            ["_description"] = card["story"].Text,
            ["_modelType"] = (int)model,
            ["_sortingOrder"] = card["id"].Number,
            ["_unlockConditions"] = after is null ? [] : new JArray(new JObject { ["$type"] = "Halix.ActivityDependantUnlockCondition, Pivra", ["_dataId"] = after }),
            ["_uiAssetBundleTag"] = "./pictures",
            ["_imageId"] = new JObject { ["_imageId"] = picture },
        };
    }

    /// <summary>Free play opens after the model's first activity, any other theme after the last one of the theme before.</summary>
    /// <param name="earlier">The model's themes before it.</param>
    public JObject Record(ModelType model, List<ThemeText> earlier)
    {
        var activities = earlier.SelectMany(theme => theme.Activities);
        var record = Heading(Card, model, (IsFreePlay ? activities.FirstOrDefault() : activities.LastOrDefault())?.Id, Name);
        record["_activityDataIds"] = new JArray(Activities.Select(activity => activity.Id));
        record["_isFreePlay"] = IsFreePlay;
        record["_shouldBeHighlighted"] = earlier.Count == 0;
        return record;
    }
}
