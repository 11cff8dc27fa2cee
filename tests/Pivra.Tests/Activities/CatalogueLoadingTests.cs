/*
 * Packs a small made-up catalogue of themes and activities, loads it through DataStorage and
 * checks the result. The constructor only writes sources; a test may add others, then calls Pack
 * and Load in that order, because Load reads what was packed. Load returns on success as well as
 * on an error, so each test checks by itself which of the two it got.
 */
using Halix;
using Pivra.Tests.Content;
using Utilities;

namespace Pivra.Tests.Activities;

public class CatalogueLoadingTests : ContentTest
{
    public CatalogueLoadingTests()
    {
        Source("bundles/configuration/configuration.json", """{"_timeOutConnection": 2, "buildingInstructionsSettings": "viewer"}""");
        Source("bundles/configuration/viewer.json", "{}");
        // Activity 14 is listed by themes 1 and 2, and 15 by themes 2 and 9, so the order of the
        // themes decides who gets them.
        Theme("a", 1, order: 2, [12, 112, 13, 14]);
        Theme("b", 2, order: 1, [14, 15]);
        Theme("c", 3, order: 1, []);
        Theme("d", 9, order: 0, [16, 15], isFreePlay: true);
        // 112 and 12 share order 5, and 17 is listed by no theme, so it may turn up nowhere.
        foreach (var (id, order) in new[] { (112, 5), (12, 5), (13, 0), (14, 0), (15, 9), (16, 0), (17, 0) })
            Source($"bundles/activities/{id}.json", $$"""{"_id": {{id}}, "_modelType": 2, "_sortingOrder": {{order}}}""");
    }

    [Fact]
    public void EachActivityJoinsTheFirstThemeThatListsIt_AndEqualOrdersKeepTheirPlaces()
    {
        Pack();
        Load();

        // Theme 2 (order 1) comes before theme 1 (order 2) and so takes 14; free play has order 0
        // and takes 15 from theme 2, yet stands last in the list. In theme 1, 13 leads with order
        // 0, and 112 stays before 12 although the theme lists 12 first.
        Assert.Equal(
            ["2: 14", "3: ", "1: 13 112 12", "9: 15 16"],
            DataStorage.ModelList!.GetThemes(ModelType.Cat)!.AllThemes.Select(theme => $"{theme.Id}: {string.Join(' ', theme.ActivityDatas.Select(data => data.Id))}"));
        Assert.Equal((2f, 1f, "{}"), (DataStorage.Config!.ConnectionTimeOut, DataStorage.Config.BuildingInstructionsConnectionsTimeOut, DataStorage.Config.BuildingInstructionsSettings!.Text));
        Assert.Null(AssetBundleManager.Instance.GetLoadedAssetBundle("activities", out _));
        Assert.Equal(World.Folders.PersistentData + "/Cat/Theme_1/Activity_12/Code", PathUtility.DefaultActivityZIBFolderPath(DataStorage.GetActivity(12)!));
        Assert.EndsWith("/Cat/Theme_9/Activity_15//Code/palette.json", PathUtility.FreeplayPalettePath(ModelType.Cat));
    }

    [Fact]
    public void APredefinedProgramBelongsToExactlyItsActivity()
    {
        // The id 12 is the tail of 112, so a lookup that compared only the end of the name would
        // hand this text to activity 12 too.
        Source("bundles/activities/Activity_112_PredefinedProgram.txt", "of 112");
        Pack();
        Load();

        Assert.Equal(("", "of 112"), (DataStorage.GetActivity(12)!.PredefinedProgram, DataStorage.GetActivity(112)!.PredefinedProgram));
    }

    [Fact]
    public void ABrokenRecordCostsNoOther()
    {
        // One record is cut off, one has an id that is no number, and one can be read but has a
        // model type that no theme here has.
        Source("bundles/themes/0.json", "{");
        Source("bundles/activities/0.json", """{"_id": "none"}""");
        Source("bundles/activities/00.json", """{"_id": 50, "_modelType": 3}""");
        Pack();
        Load();

        Assert.NotNull(DataStorage.GetActivity(12));
    }

    [Theory]
    [InlineData("AssetBundleInformation.txt")]
    [InlineData("Android/themes.pivrabundle")]
    [InlineData("Android/activities.pivrabundle")]
    [InlineData("Android/configuration.pivrabundle")]
    [MayLog("AssetBundleUtility", "DeviceActivityLoader", "AssetBundleManager")]
    public void MissingContentEndsTheWaitAsAFailure(string file)
    {
        // The file goes only after packing, so everything else is complete and the error must name
        // exactly this one.
        Pack();
        File.Delete(Path.Combine(Streaming, file));
        Load();

        Assert.False(DataStorage.IsReady);
        Assert.Contains(file, DataStorage.Error);
        Assert.Contains(Logged.Records, record => record.Text == DataStorage.Error);
        World.Log.ClearErrors();
    }

    [Fact]
    public void AReloadKeepsTheConfigurationMeanwhile_AndTellsOnce()
    {
        Pack();
        Load();
        var reloads = 0;
        DataStorage.onReload += () => reloads++;

        // Two requests in a row count as one reload, and the configuration of the first load stays
        // available until the new one is there.
        DataStorage.Reload();
        DataStorage.Reload();
        Assert.Equal((false, true), (DataStorage.IsReady, DataStorage.Config is not null));
        World.Step(20);

        Assert.Equal((true, 1), (DataStorage.IsReady, reloads));
    }

    /// <summary>
    /// The flag is spelled out because a bool put into the text would read "True", which is not
    /// valid JSON.
    /// </summary>
    private void Theme(string file, int id, int order, int[] activities, bool isFreePlay = false) => Source(
        $"bundles/themes/{file}.json",
        $$"""{"_id": {{id}}, "_modelType": 2, "_sortingOrder": {{order}}, "_activityDataIds": [{{string.Join(',', activities)}}], "_isFreePlay": {{(isFreePlay ? "true" : "false")}}}""");

    private void Load()
    {
        ContentRoot.Start(World);
        DataStorage.Reload();
        Assert.True(World.StepUntil(() => DataStorage.IsReady || DataStorage.Error is not null));
    }
}
