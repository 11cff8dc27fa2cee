/*
 * Checks which screens, events and parameters reach the tracker that Analytics is handed. The
 * constructor loads one cat theme with one activity into the static DataStorage, makes one
 * tracking call before the tracker is there, and then hands it over. Each test calls tracking
 * methods and compares what the recorder has heard, in order.
 */
using Halix;
using Tovmark.Kivo.CoreSDK;

namespace Pivra.Tests.Services.Core;

public sealed class AnalyticsTests : AppTest
{
    private readonly TrackingRecorder tracker = new();
    private readonly Analytics analytics;
    private readonly ActivityData purr = new() { Id = 7, ReferenceName = "Purr", Model = ModelType.Cat };
    private readonly ActivityTheme pets = new() { Id = 3, ReferenceName = "Pets", Model = ModelType.Cat };

    public AnalyticsTests()
    {
        pets.SetActivityData([purr], setIds: true);
        var themes = new ActivityThemeList(ModelType.Cat);
        themes.Add(pets);
        var models = new ModelList();
        models.Add(new ModelListEntry(ModelType.Cat, themes));
        DataStorage.OnLoaded(new DataStorageContent(models, new Halix.Configuration()));

        analytics = World.CreateObject("Analytics").AddComponent<Analytics>();
        // No tracker is there yet, so this call must neither throw nor be sent later: the lists
        // compared in the tests start with their own events.
        analytics.TrackSettingsPanelOpened();
        analytics.OnIntegrationHandlerReady(tracker);
    }

    [Fact]
    [MayLog("Analytics")]
    public void ScenesAreToldByTheirRecordsAndNotWhileOffline()
    {
        // Six records give five names, as the plain SceneInfo adds none. The canvas knows only
        // activity 7; its theme and model come from the stored data.
        SceneInfo[] records =
        [
            new LobbySceneInfo(), new LobbySceneInfo(true, ModelType.Cat, null), new LobbySceneInfo(true, ModelType.Cat, pets),
            new CodeCanvasSceneInfo { ActivityId = 7 }, new SceneInfo(), new StartSceneInfo(),
        ];
        Array.ForEach(records, analytics.TrackUIState);
        tracker.OfflineMode = true;
        analytics.TrackWhatsNewPanelOpened();
        analytics.TrackPlenkoAuthenticationClickEvent(false, "Lobby");

        Assert.Equal(["Lobby", "Model:Cat", "Theme:Pets-3", "Model:Cat_Theme:Pets_Activity:Purr", "StartScene", "LoginStart "], tracker.Heard);
    }

    [Fact]
    public void HavingBeenConnectedIsNotForgotten()
    {
        Array.ForEach([false, true, false], analytics.TrackConnectionState);

        // The first two values stay True once the connection is lost again; only the third follows
        // the current state.
        Assert.Equal(["False False False", "True True True", "True True False"], tracker.Parameters.Select(values => string.Join(' ', values.Values)));
    }

    [Fact]
    public void OneVisitToBuildingInstructionsIsTimedAtATime()
    {
        const string visit = "Building instructions:Model:Cat_Theme:Pets_Activity:Purr;Build time:3";
        // This visit is ended by another activity, which sends no time. The next call therefore
        // starts anew with page 4, the call with page 5 changes nothing, and 2.6 seconds are told
        // as 3.
        analytics.TrackBuildingInstructionsState(purr, false, 1);
        analytics.TrackBuildingInstructionsStateEnded(new ActivityData { Id = 8 }, 2, true);

        analytics.TrackBuildingInstructionsState(purr, true, 4);
        World.StepSeconds(2.6);
        analytics.TrackBuildingInstructionsState(purr, false, 5);
        analytics.TrackBuildingInstructionsStateEnded(purr, 9, true);
        analytics.TrackBuildingInstructionsStateEnded(purr, 9, true);

        Assert.Equal(
            [
                "Building instructions:Purr",
                "Building instructions:Purr",
                $"Building instructions time {visit};Is first time in activity:True;First page:4;Last page:9",
                $"Building instructions completed {visit}",
            ],
            tracker.Heard);
    }

    /// <summary>
    /// 65 of 120 seconds are 54 percent, told as 50; 500 seconds stop at 100, and an unknown length
    /// gives 0.
    /// </summary>
    [Theory]
    [InlineData("120", 65, "50")]
    [InlineData("120", 60, "50")]
    [InlineData("120", 500, "100")]
    [InlineData("", 65, "0")]
    public void AVideoCountsInTenths(string length, int watched, string percentage)
    {
        var video = new VideoItemRepresentation(new PromotedItem { Id = "{42}" }, new VideoItem { Video = new() { LengthInSeconds = length } });

        analytics.LogVideoPlayedAnalyticsEvent(-watched, video, "url");

        Assert.Equal((percentage, "42"), (tracker.Parameters[0]["Video Percentage Watched"], tracker.Parameters[0]["Video ID"]));
    }
}
