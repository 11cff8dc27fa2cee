/*
 * Checks how completed activities unlock others, and how that progress is stored, reported, reset
 * and read back. The constructor puts its catalogue into DataStorage, where the helpers Item and
 * Complete look up everything by id, as the unlock conditions do. Progress itself goes through
 * Prefs and not through the catalogue, so a test first makes progress and then asks the items
 * again.
 */
using Halix;
using Modules.Common.Json;
using Pivra.Services.Sync;

namespace Pivra.Tests.Activities;

/// <summary>
/// A cat with three themes. 10 is open and has the activities 11, 12 after 11, and 13 after 12. 20 waits for theme 10 and
/// has 21, which waits for the first steps and for 13. Free play, 30, waits for 11 and has 31.
/// </summary>
public class ProgressTests : AppTest
{
    public ProgressTests()
    {
        var themes = new ActivityThemeList(ModelType.Cat);
        // Activity 13 has a null among its conditions, which must be passed over: it opens as soon
        // as 12 is completed.
        themes.Add(Holding(new() { Id = 10, Model = ModelType.Cat }, Activity(11), Activity(12, After(11)), Activity(13, null, After(12))));
        themes.Add(Holding(new() { Id = 20, Model = ModelType.Cat, UnlockConditions = [AfterTheme(10)] }, Activity(21, new FirstConnectedUnlockCondition(), After(13))));
        themes.SetFreePlay(Holding(new() { Id = 30, Model = ModelType.Cat, IsFreePlay = true, UnlockConditions = [After(11)] }, Activity(31)));
        var models = new ModelList();
        models.Add(new ModelListEntry(ModelType.Cat, themes));
        DataStorage.OnLoaded(new DataStorageContent(models, null));
    }

    /// <summary>
    /// Keeps the order of the ids given here, which the expected rows have to follow. 31 is not
    /// asked for.
    /// </summary>
    private static int[] Unlocked => [.. new[] { 10, 11, 12, 13, 20, 21, 30 }.Where(id => Item(id).IsUnlocked())];

    /// <summary>
    /// Completing 12 alone opens 13 but not 12 itself, which still waits for 11. With 11 and 12
    /// done theme 20 opens, although 13 is not completed yet. The last two rows differ only in the
    /// first-open flag, which alone holds back 21.
    /// </summary>
    [Theory]
    [InlineData(new int[0], true, new[] { 10, 11 })]
    [InlineData(new[] { 11 }, true, new[] { 10, 11, 12, 30 })]
    [InlineData(new[] { 12 }, true, new[] { 10, 11, 13 })]
    [InlineData(new[] { 11, 12 }, false, new[] { 10, 11, 12, 13, 20, 30 })]
    [InlineData(new[] { 11, 12, 13 }, true, new[] { 10, 11, 12, 13, 20, 30 })]
    [InlineData(new[] { 11, 12, 13 }, false, new[] { 10, 11, 12, 13, 20, 21, 30 })]
    public void WhatIsCompletedUnlocksWhatFollows(int[] completed, bool isFirstOpen, int[] unlocked)
    {
        Prefs.SetIsFirstTimeOpen(isFirstOpen);
        Complete(completed);

        Assert.Equal(unlocked, Unlocked);
    }

    [Fact]
    public void AResetLocksAgainWhatWasEarnedOrUnlockedByHand()
    {
        Complete(11);
        // 20 and 21 are open only by hand, 12 only because 11 is completed, and 30 for both
        // reasons. The reset must take back each kind and leave 10, which has no condition, and
        // 11.
        Item(20).Unlock();
        Item(21).Unlock();
        Item(30).Unlock();
        Prefs.SetBuildingInstructionsIndex(DataStorage.GetActivity(12)!, 27);
        Assert.Equal([10, 11, 12, 20, 21, 30], Unlocked);

        Prefs.ResetProgress();

        Assert.Equal([10, 11], Unlocked);
        Assert.False(Prefs.GetHasPlayedUnlockAnimation(DataStorage.GetActivity(21)!) || Prefs.GetHasPlayedUnlockAnimation(DataStorage.GetTheme(30)!));
        Assert.Equal(0, Prefs.GetBuildingInstructionsIndex(DataStorage.GetActivity(12)!));
    }

    [Fact]
    public void ConditionsThatNameNothingOrThemselvesAreNotMet()
    {
        // No activity or theme has the id 99. Such a condition must count as not met, neither
        // skipped like a null nor ending in an exception.
        var theme = DataStorage.GetTheme(20)!;
        theme.SetActivityData([Activity(22, After(99)), Activity(23, AfterTheme(99))], setIds: true);
        Assert.DoesNotContain(theme.ActivityDatas, data => data.IsUnlocked());

        // The activity waits for the very theme that holds it, so the question must end with false
        // instead of going round in a circle.
        theme.SetActivityData([Activity(24, AfterTheme(20))], setIds: true);
        Assert.False(theme.IsCompleted());
    }

    /// <summary>
    /// 11 alone gives 1, but 11 and 12 together give 3, not 2.
    /// </summary>
    [Theory]
    [InlineData(new int[0], 0)]
    [InlineData(new[] { 11 }, 1)]
    [InlineData(new[] { 11, 12 }, 3)]
    public void NewlyCompletedActivitiesEarnTheirBricksOnce(int[] completed, int multiplier)
    {
        Complete(completed);

        Assert.Equal(multiplier, DataStorage.GetTheme(10)!.GetUnlockMultiplier());
        // Asking counts the activities as paid out, so a second call gives 0. A caller therefore
        // has to keep the first result.
        Assert.Equal(0, DataStorage.GetTheme(10)!.GetUnlockMultiplier());
    }

    [Fact]
    public void ProgressIsStoredUnderItsKeys_AndNotAtAllForAStrangeActivity()
    {
        // Activity 99 is not in the catalogue. It goes through the same four calls as 11 but may
        // leave no key behind.
        foreach (var data in new[] { DataStorage.GetActivity(11)!, Activity(99) })
        {
            data.SetCompleted(true);
            data.SetHasPlayedUnlockAnimation(true);
            Prefs.SetHasSeenBuildingInstructions(data, true);
            data.Unlock();
        }

        Prefs.SetHasPlayedThemeBlockUnlock(DataStorage.GetTheme(10)!, true);
        Item(10).Unlock();
        Prefs.Save();

        // The keys are compared letter by letter and in order, because stored progress is found
        // again only under exactly these names. The four calls for 11 account for six keys, the
        // two for theme 10 for three.
        Assert.Equal(
            [
                "Completed_Cat_/Theme_10/Activity_11", "UnlockPlayed_Cat_10_11", "BlockUnlockPlayed_Cat_10_11", "FreeplayBlocksPlayed_Cat_10_11",
                "BI_Seen_Cat_Theme_10_Actvitiy_11", "ActivityUnlocked_Cat_10_11", "BlockUnlockPlayed_Cat_10", "ThemeUnlocked_Cat_10_", "UnlockPlayed_Cat_10_",
            ],
            EntryLine.Read(new StowlistFile(World.Folders.PersistentData, World.Log).Read()!, World.Log).Keys);
    }

    [Fact]
    public void OnlyGainsAreReportedToTheSynchroniser()
    {
        // The controller is created before any progress is made, so that its record can take in
        // what follows.
        var record = World.CreateObject("Sync").AddComponent<SynchronisationController>().PivraProgressSynchroniser.LocalProgress;

        Complete(11);
        Item(12).Unlock();
        Item(20).Unlock();
        // 13 is completed with reporting switched off and must be missing from the record. The
        // reset after it is no gain and leaves the record as it was. Single fails if there is more
        // than the one expected id.
        Prefs.SetActivityCompleted(DataStorage.GetActivity(13)!, true, updateProgressSync: false);
        Prefs.ResetProgress();

        Assert.Equal((11, 12, 20), (record.ActivityIdCompleted.Keys.Single(), record.ActivityIdUnlocked.Keys.Single(), record.ThemeIdUnlocked.Keys.Single()));
    }

    /// <summary>
    /// 11 and 31 are built alike, so the difference comes from 31 being in the free play theme. The
    /// third is in no theme and has the creative canvas as its model.
    /// </summary>
    [Fact]
    public void OnlyGuidedActivitiesNeedTheHub() => Assert.Equal(
        [true, false, false],
        new[] { DataStorage.GetActivity(11)!, DataStorage.GetActivity(31)!, new() { Model = ModelType.CreativeCanvas } }.Select(data => data.IsConnectionRequired()));

    [Fact]
    public void ARecordIsReadByItsStoredNames_AndAThemeIsWrittenWithoutItsActivities()
    {
        // Names are accepted with and without the underscore, as "AtomicBlocks" and "Blocks" show.
        // The sensor is not mentioned and counts as required, and a null image id becomes an empty
        // one.
        var data = PivraJsonParser.Parser.DeserializeJson<ActivityData>("""
            {
              "_id": 5, "_requireMotor": false, "_imageId": null, "_backButtonMaskOffset": { "x": 3, "y": 4 },
              "_unlockConditions": [{ "$type": "Halix.ActivityDependantUnlockCondition, Pivra", "_dataId": 11 }],
              "_hints": [{ "_id": 1, "_videoId": "purr" }],
              "_blocks": {
                "_compositeBlocks": { "_blocks": [{ "_name": "Purr", "_model": 2, "_toUnlock": true }] },
                "AtomicBlocks": { "Blocks": [{ "_name": "End" }, { "_name": "Start", "Model": 77, "_toUnlock": true }] }
              }
            }
            """)!;

        Assert.Equal((false, true, "", 4f, "purr"), (data.RequireMotor, data.RequireSensor, data.ImageId.ImageId, data.BackButtonMaskOffset.Y, data.Hints![0].VideoID));
        Assert.Same(Item(11), data.UnlockConditions[0]!.GetAbstractProgram());
        // End is not marked to unlock and is left out. Model 2 gives the folder Cat, while the
        // unknown 77 falls back to Generic.
        Assert.Equal(["/Cat/Purr", "/Generic/Start"], data.GetBlockNames(data.Blocks.GetToUnlock()));

        // The theme is written with the ids of its activities only. "_requireMotor" is a field of
        // activities, so finding it would mean that they were written too.
        var json = PivraJsonParser.Parser.SerializeToJson(Item(20));
        var theme = PivraJsonParser.Parser.DeserializeJson<ActivityTheme>(json)!;
        Assert.Equal([21], theme.ActivityDataIds);
        Assert.Same(Item(10), theme.UnlockConditions[0]!.GetAbstractProgram());
        Assert.DoesNotContain("_requireMotor", json);
    }

    /// <summary>
    /// Looks among the activities first, so an id shared by an activity and a theme would give the
    /// activity.
    /// </summary>
    private static AbstractProgram Item(int id) => (AbstractProgram?)DataStorage.GetActivity(id) ?? DataStorage.GetTheme(id)!;

    /// <summary>
    /// Every id must be in the catalogue, otherwise the call fails here with a null reference.
    /// </summary>
    private static void Complete(params int[] ids) => Array.ForEach(ids, id => DataStorage.GetActivity(id)!.SetCompleted(true));

    private static ActivityDependantUnlockCondition After(int id) => new() { DataId = id };

    private static ThemeDependantUnlockCondition AfterTheme(int id) => new() { ThemeId = id };

    private static ActivityData Activity(int id, params UnlockCondition?[] conditions) =>
        new() { Id = id, Model = ModelType.Cat, UnlockConditions = conditions, BuildingInstructionSteps = [new()] };

    private static ActivityTheme Holding(ActivityTheme theme, params ActivityData[] activities)
    {
        theme.SetActivityData(activities, setIds: true);
        return theme;
    }
}
