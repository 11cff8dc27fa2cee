using Engine.Drawing;
using Engine.Input;
using Engine.Json;
using Engine.Movies;
using Halix;
using Pivra.Tests.Lobby.Menu;
using StandIns.Services.Server;
using Tovmark.Kivo.CoreSDK;
using static Halix.PivraVideoLoader.LoadState;
using static Tovmark.Kivo.CoreSDK.VideoController;

namespace Pivra.Tests.Content;

public sealed class VideoTests : MenuTest
{
    private const string Band = "{band-plays}";
    private const string Haul = "{polar-haul}";

    private readonly List<EPlayState> states = [];

    public VideoTests()
    {
        ToLobby();
        onPlayStateChanged += (_, state) => states.Add(state);
    }

    private static PivraVideoLoader Loader => PivraVideoLoader.Instance;

    private Faults Faults => Whole.Services.Server.Faults;

    [Fact]
    public void Every_building_tip_has_its_thumbnail_and_one_plays_to_its_end()
    {
        Assert.All(Loader.Videos, video => Assert.Equal(640, video.thumbnail.Texture.Width));

        PlayMovieThroughStreaming(Loader.GetVideo("cat-eats")!.Value.videoItemRepresentation);
        World.StepSeconds(5);
        Assert.Equal([EPlayState.Downloading, EPlayState.Playing], states);
        World.StepSeconds(1);
        Assert.Equal((EPlayState.Stopped, ""), (states[^1], Error));
    }

    [Fact]
    public void A_promoted_video_plays_from_the_panel_and_the_tap_that_ends_it_starts_no_other()
    {
        Tap("Videos tab");
        var button = World.PointOn(World.FindComponents<VideoButton>()[0]);
        World.Click(button);
        World.StepSeconds(1);
        World.Click(button);
        World.StepSeconds(1);
        Assert.Equal([EPlayState.Downloading, EPlayState.Playing, EPlayState.Stopped], states);
    }

    [Fact]
    public void A_video_that_is_ended_before_its_first_picture_leaves_no_room_for_it_behind()
    {
        var loaded = Texture.LoadedCount;
        for (var frames = 0; frames < 5; frames++)
        {
            PlayMovieThroughStreaming(Loader.GetVideo("cat-eats")!.Value.videoItemRepresentation);
            World.Step(frames);
            World.FindComponent<MoviePlayer>()!.Stop();
            World.Step(2);
        }

        Assert.Equal(loaded, Texture.LoadedCount);
    }

    [Theory]
    [MayLog("Data (Video)")]
    [InlineData("videoId=%7Bband-plays%7D_en-")]
    [InlineData("band-plays/thumbnail")]
    public void One_video_that_fails_fails_the_load_but_the_others_come(string address)
    {
        var (arrivals, ends) = (0, 0);
        Loader.onVideoLoaded += _ => arrivals++;
        Loader.onVideosLoaded += _ => ends++;
        Faults.Add(address, Fault.Status(500));
        LoadAll();

        Assert.Equal((FailedFetchingVideoInfo, false, true, 2, 1), (Loader.State, Loader.HasVideo(Band), Loader.HasVideo(Haul), arrivals, ends));
    }

    [Fact]
    public void A_video_that_was_loaded_alone_leaves_the_others_to_be_loaded_once()
    {
        Load(Haul);
        Assert.Equal((LoadSuccesful, false, true), (Loader.State, Loader.HasVideo(Band), Loader.HasVideo("polar")));
        LoadAll();
        Assert.True(Loader.HasVideo(Band));

        var ends = 0;
        Loader.onVideosLoaded += _ => ends++;
        Loader.TryLoad();
        Assert.Equal((1, false), (ends, Loader.IsLoadInProgress()));
    }

    [Fact]
    public void Waiting_for_a_video_ends_though_it_is_unknown_or_the_service_hangs()
    {
        Load("polar-haul");
        Assert.Equal(FailedFetchingVideoInfo, Loader.State);

        Faults.Add("contentpromotion", Fault.Hang);
        Load("another");
        Assert.Equal(FailedFetchingTopPromotionalItems, Loader.State);
    }

    [Theory]
    [MayLog("Url is null or empty")]
    [InlineData("{cat-eats}", "", "Downloading Error Playing Stopped")]
    [InlineData("gone", "Title", "Downloading Playing Error")]
    [InlineData("../Hints/cat-eats", "Title", "Downloading Error")]
    public void A_play_tells_what_goes_wrong(string id, string title, string told)
    {
        PlayMovieThroughStreaming(new(new() { Id = id }, new() { Video = new() { Id = id, Title = title, Type = "building tips" } }));
        World.StepSeconds(0.5);
        World.Strike(KeyCode.Escape);
        World.Step();

        Assert.Equal((told, told.EndsWith("Error")), (string.Join(' ', states), Error.Length > 0));
    }

    [Fact]
    public void Records_give_their_addresses_and_paths_stay_in_their_folder()
    {
        var item = new PromotedItem { Id = "../{7}", PrimaryImageUri = "https://pictures.example/a.png?w=1.5" };
        var video = new VideoItemRepresentation(item, EngineJson.FromJson<VideoItem>("""{"VideoFormats": [{"Url": "a"}, {"Url": "b"}, {"Url": "c"}]}"""));
        Assert.Equal(("a", "c"), (video.GetStreamingUrl(), video.GetDownloadUrl()));
        video.VideoItem!.VideoFormats!.RemoveAt(2);
        Assert.Equal("a", video.GetDownloadUrl());
        Assert.Equal(World.Folders.PersistentData + "/___{7}__PRIMARY.png", video.GetPrimaryImagePath());
    }

    private void LoadAll()
    {
        Loader.TryLoad();
        Whole.Until(() => !Loader.IsLoadInProgress());
    }

    private void Load(string id)
    {
        var loading = World.Runner.StartRoutine(Loader.LoadVideo(id));
        Whole.Until(() => loading.IsDone, seconds: 20);
    }
}
