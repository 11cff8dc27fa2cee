/*
 * Drives the whole app from its splash to the lobby, into an activity and back, and checks which
 * scenes are loaded on the way and what happens when content, services or saved records fail.
 * Whole moves the app on and restarts it, while Title and Scenes ask the world afresh at each use
 * and so stay right over a restart. Tests that need altered content build a mirror folder with
 * Content and hand it to Whole.Restart, which starts the app on it.
 */
using System.IO.Compression;
using Engine.Files;
using Engine.Input;
using Engine.Ui;
using Halix;
using Pivra.Tests.Content;
using StandIns.Services.Server;

namespace Pivra.Tests.Shell;

public sealed class BootTests : WholeAppTest
{
    private UITitlePanel? Title => World.FindComponent<UITitlePanel>();

    private IEnumerable<string> Scenes => World.Scenes.Loaded.Select(scene => scene.Name);

    [Fact]
    public void The_way_leads_from_the_splash_to_an_activity_and_back_also_at_the_second_start()
    {
        // The second pass runs after Restart, so anything the first start leaves behind that
        // disturbs the next one fails the same assertions.
        for (var start = 0; start < 2; start++)
        {
            Whole.ToLobby();
            // The comparison is ordered, so the sequence of loading counts as well as the set of
            // scenes.
            Assert.Equal(["KivoIntegrationHandlerScene", "ProgrammingScene", "Lobby", "LobbyUI"], Scenes);
            Assert.Equal("ProgrammingScene", World.Scenes.Active.Name);
            Assert.Equal((true, true, true), (UIManager.Instance.InputEnabled, Prefs.GetPrivacyPolicyAccepted(), AudioManager.Instance.IsMusicPlaying));

            Whole.Open(211);
            Assert.Equal(["KivoIntegrationHandlerScene", "ProgrammingScene", "CanvasUI"], Scenes);
            Assert.NotNull(ZIBHub.ProjectHandle);
            Whole.Leave();
            Assert.Null(ZIBHub.ProjectHandle);
            Whole.Restart();
        }
    }

    [Fact]
    public void A_start_in_another_scene_finds_its_way_over_the_splash()
    {
        // The scene is registered with an empty builder, so nothing inside it can lead on to the
        // splash.
        World.Scenes.Register("Other", _ => { });
        World.Scenes.LoadSingle("Other");

        Whole.Until(() => Whole.IsAt(EScene.Splash));
        Whole.ToLobby();
        Assert.Equal(["KivoIntegrationHandlerScene", "ProgrammingScene", "Lobby", "LobbyUI"], Scenes);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_pause_forgets_the_open_menu_only_at_the_first_start(bool isFirst)
    {
        Prefs.SetIsFirstTimeOpen(isFirst);
        PersistenceManager.SetPersistenceState(EScene.Lobby, new LobbySceneInfo(modelSelected: true, ModelType.Cat, theme: null));

        World.RaisePaused(true);
        // The record itself must outlast the pause in both cases, or this read would throw; only
        // its ModelSelected falls back to false at a first start.
        Assert.Equal(!isFirst, PersistenceManager.GetPersistenceInfo<LobbySceneInfo>(EScene.Lobby)!.ModelSelected);
    }

    [Fact]
    public void The_gate_opens_only_on_a_lobby_that_stands_and_plays_two_seconds_at_most_together_with_the_logo()
    {
        // Counts the checks at which gate or logo moves. A check that sees both adds one, so
        // playing them one after the other would raise the sum; the upper bound of 120 is two
        // seconds at 60 frames each.
        var frames = 0;
        Whole.Until(() =>
        {
            var logo = World.FindComponent<UILoadingScreen>();
            // Before the panel exists Title is null, the pattern doesn't match and isOpening is
            // false. A NormalizedTime of 1 or more means that the clip has ended.
            var isOpening = Title?.GateAnimator!.Current is { Name: "Open", NormalizedTime: < 1 };
            Assert.True(!isOpening || World.Scenes.IsLoaded("LobbyUI"));
            frames += isOpening || logo?.EnterModifiers.IsAnimating() == true || logo?.ExitModifiers.IsAnimating() == true ? 1 : 0;
            return Whole.IsAt(EScene.Lobby);
        });

        Assert.InRange(frames, 90, 120);
    }

    [Fact]
    public void A_developer_reads_on_the_bar_what_is_being_done()
    {
        Whole.Restart(World.Platform with { IsDebugBuild = true, NativeClasses = new() });
        // The waits follow the order in which the bar shows these texts. Each begins where the
        // last one ended, so a text that has already passed by then would let its wait fail.
        Whole.Until(() => Title?.LoadingBar.ContentText!.Text.StartsWith("Model: ", StringComparison.Ordinal) == true);
        Whole.Until(() => Title!.LoadingBar.ProgressText!.Text == "Loading Sorel");
        Whole.Until(() => Title!.LoadingBar.ProgressText!.Text == "100 %");
        Assert.True(ZIBHub.Instance.IsZIBInitialized);
    }

    [Fact]
    public void Services_that_never_answer_hold_nothing_up()
    {
        Whole.Services.Server.Faults.Add("https://", Fault.Hang);
        // The limit carries the test: a start that waited for a hanging answer wouldn't reach the
        // lobby within 10 seconds.
        Whole.Until(() => Whole.IsAt(EScene.Lobby), seconds: 10);
    }

    [Fact]
    public void A_build_that_works_offline_waits_for_its_policy_to_be_accepted_once()
    {
        var content = Content(without: "configuration.pivrabundle");
        var bundle = Path.Combine(content, "Android", "configuration.pivrabundle");
        // Content leaves this bundle out so that a real copy can take its place. Changing the
        // archive through a link would write into the shipped file.
        File.Copy(Path.Combine(Folders.Shipped("streaming"), "Android", "configuration.pivrabundle"), bundle);
        using (var archive = ZipFile.Open(bundle, ZipArchiveMode.Update))
        {
            const string entry = "Assets/configuration/configuration.json";
            // The old entry has to go first, because CreateEntry adds a second one of the same
            // name instead of replacing it. The writer is disposed before the archive, which needs
            // the entry's stream closed when it saves.
            archive.GetEntry(entry)!.Delete();
            using var writer = new StreamWriter(archive.CreateEntry(entry).Open());
            writer.Write($$"""{ "androidAppStore": {{(int)AndroidAppStore.TenCent}} }""");
        }

        Whole.Restart(streamingAssets: content);
        Whole.Until(() => UIManager.Instance.Get<PrivacyPolicyPopupPanel>() is { IsVisible: true });
        // Two more seconds give a start that doesn't wait for the answer time to reach the lobby
        // and be caught.
        World.StepSeconds(2);
        Assert.Equal((true, false), (KivoIntegrationHandler.Instance.OfflineMode, World.Scenes.IsLoaded("Lobby")));

        World.Tap("PrivacyPopup/Accept");
        World.Tap("PrivacyPopup/Continue");
        Whole.ToLobby();
        Whole.Restart(streamingAssets: content);
        Whole.ToLobby();
    }

    [Fact]
    [MayLog("broken.json")]
    public void A_broken_building_tip_costs_no_other_and_one_without_its_thumbnail_gets_a_plain_one()
    {
        var content = Content(without: "cat-eats.jpg");
        // The text ends inside its array, so parsing fails. The file is a new one in the mirror,
        // not a link, and leaves the shipped tips untouched.
        File.WriteAllText(Path.Combine(content, PivraVideoLoader.VideoHintsPath, "broken.json"), """{ "Video": [""");
        Whole.Restart(streamingAssets: content);
        Whole.ToLobby();

        // A width of 4 belongs to the plain picture that fills in for the missing one, 640 to a
        // tip whose picture is there.
        Assert.Equal((4, 640), (WidthOf("cat-eats"), WidthOf("vehicle-rescue")));

        static int WidthOf(string id) => PivraVideoLoader.Instance.GetVideo(id)!.Value.thumbnail.Texture.Width;
    }

    [Theory]
    [InlineData("AssetBundleInformation.txt")]
    [InlineData("themes.pivrabundle")]
    [MayLog("AssetBundle", "ActivityLoader")]
    public void Missing_content_ends_the_start_with_a_message(string file)
    {
        Whole.Restart(streamingAssets: Content(without: file));
        Whole.Until(() => World.Find("Notice") is not null);
        World.StepSeconds(2);

        Assert.Contains(World.Find("Notice")!.GetComponentsInChildren<Label>(), label => label.Text == "Pivra can’t start");
        Assert.Equal((false, false), (World.Scenes.IsLoaded("Loading"), ZIBHub.Instance.IsZIBInitialized));
        Assert.All(World.TakeErrors(), error => Assert.Contains(file, error.Text));
    }

    [Fact]
    [MayLog("OBBDownloadManager")]
    public void A_store_build_stays_on_the_splash_and_tries_its_expansion_file_again_after_a_pause()
    {
        var store = new ExpansionDownloader(World) { HasStorage = false, SecondsToFetch = 0.1 };
        ConfigurationProvider.Instance.configuration.androidAppStore = AndroidAppStore.GooglePlay;
        World.StepSeconds(6);
        Assert.Equal(["Splash"], Scenes);
        // At least 2 fetches in six seconds show that it tries again, at most 4 that it pauses in
        // between, since tries without a break would give far more.
        Assert.InRange(store.Fetches, 2, 4);

        store.HasStorage = true;
        Whole.ToLobby();
    }

    [Theory]
    [InlineData("{ \"_modelSelected\": \"perhaps\" }")]
    [InlineData("[1]")]
    [InlineData("{ \"_modelSelected\": true, \"_modelType\": 77 }")]
    [InlineData("{ \"_modelSelected\": true, \"_modelType\": 1, \"_themeSelected\": { \"_id\": 4711 } }")]
    [MayLog("can't be read, and counts as none")]
    public void A_damaged_record_ends_in_a_lobby_that_works(string record)
    {
        Prefs.SetIsFirstTimeOpen(false);
        // Each record is damaged in its own way: a word in place of a flag, an array in place of
        // the object, model type 77, and theme 4711.
        Prefs.SetPersistenceInfo(EScene.Lobby, new RawRecord(record));

        Whole.Open(211);
        Assert.NotNull(ZIBHub.ProjectHandle);
    }

    /// <summary>Links to all that ships but one file.</summary>
    private string Content(string without)
    {
        // The mirror's path is fixed, so call this once per test: a link that already exists makes
        // CreateAsSymbolicLink throw.
        var (shipped, mirror) = (Folders.Shipped("streaming"), Path.Combine(World.Folders.TemporaryCache, "content"));
        // Only the bare file name is compared, so a name that occurs in several subfolders is left
        // out of them all.
        foreach (var file in Directory.EnumerateFiles(shipped, "*", SearchOption.AllDirectories).Where(file => Path.GetFileName(file) != without))
        {
            var link = new FileInfo(Path.Combine(mirror, Path.GetRelativePath(shipped, file)));
            link.Directory!.Create();
            link.CreateAsSymbolicLink(file);
        }

        return mirror;
    }
}
