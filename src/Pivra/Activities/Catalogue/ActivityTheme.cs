using Newtonsoft.Json;
using Pivra.Services.Sync;

namespace Halix;

/// <summary>A few activities of one model that belong together.</summary>
public sealed class ActivityTheme : AbstractProgram
{
    /// <summary>In the author's order.</summary>
    [JsonProperty("_activityDataIds")]
    public int[] ActivityDataIds { get; private set; } = [];

    [JsonProperty("_isFreePlay")]
    public bool IsFreePlay { get; init; }

    [JsonProperty("_shouldBeHighlighted")]
    public bool ShouldBeHighlighted { get; init; }

    /// <summary>What the loader has found for the ids, in the order of the menu.</summary>
    [JsonIgnore]
    public ActivityData[] ActivityDatas { get; private set; } = [];

    public void SetActivityData(ActivityData[] datas, bool setIds)
    {
        ActivityDatas = datas;
        if (setIds)
            ActivityDataIds = Array.ConvertAll(datas, data => data.Id);
    }

    public bool HasActivity(int id) => Array.Exists(ActivityDatas, data => data.Id == id);

    public int IndexOf(ActivityData data) => IndexOf(data.Id);

    /// <summary>Among <see cref="ActivityDataIds"/>, or -1.</summary>
    public int IndexOf(int id) => Array.IndexOf(ActivityDataIds, id);

    /// <summary>It is enough that no activity is locked any more: the last one needn't be done.</summary>
    public bool IsCompleted() => Array.TrueForAll(ActivityDatas, data => data.IsUnlocked());

    public bool HasPlayedAnyActivities() => Array.Exists(ActivityDatas, Prefs.GetHasEnteredActivity);

    public bool HasPlayedAllActivityUnlocks() => Array.TrueForAll(ActivityDatas, Prefs.GetHasPlayedActivityBlockUnlock);

    /// <summary>Whether its model has any that the user may see, of their own or from a friend.</summary>
    public bool HasProjects() => FreePlayUtility.GetUserProjectsByModel(Model).Exists(FreePlayUtility.IsShown);

    /// <summary>Whether a friend has sent a project for its model that the child hasn't looked at yet.</summary>
    public bool HasUnopenedProjects() => FreePlayUtility.GetUserProjectsByModel(Model)
        .Exists(project => project.PivraProjectMetaData?.author == PivraProjectMetaData.OtherUser && !Prefs.GetHasOpenedRecievedActivity(project.FolderPath) && FreePlayUtility.IsShown(project));

    /// <summary>
    /// How large a shower of bricks the activities have earned that were completed since the last call: 0, 1 or 3.
    /// </summary>
    public int GetUnlockMultiplier()
    {
        var newlyCompleted = Array.FindAll(ActivityDatas, data => Prefs.GetActivityCompleted(data) && !Prefs.GetHasPlayedFreeplayBlocks(data));
        foreach (var data in newlyCompleted)
            Prefs.SetHasPlayedFreeplayBlocks(data, true);
        return newlyCompleted.Length < 2 ? newlyCompleted.Length : 3;
    }

    public void SetActivitiesCompleted(bool completed, bool setTutorial)
    {
        Prefs.SetHasPlayedUnlockAnimation(this, completed);
        Prefs.SetHasReturnedToThemes(this, true);
        foreach (var data in ActivityDatas)
        {
            data.SetCompleted(completed);
            data.SetHasPlayedUnlockAnimation(completed);
            Prefs.SetHasEnteredActivity(data, completed);

            // Either way its conditions decide from now on.
            if (data.UnlockConditions.Length > 0)
                Prefs.SetIsUnlocked(data, false, flushImmediately: false);
            if (data.HasBuildingInstructions())
                Prefs.SetHasSeenBuildingInstructions(data, completed);
            if (setTutorial && data.HasTutorial())
                Prefs.SetTutorialComplete(data, completed);
        }

        Prefs.Save();
    }

    public override bool IsUnlockedInternal() => Prefs.GetIsUnlocked(this);

    public override void Unlock()
    {
        Prefs.SetIsUnlocked(this, true);
        Prefs.SetHasPlayedUnlockAnimation(this, true);
    }
}
