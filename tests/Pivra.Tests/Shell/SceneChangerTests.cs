/*
 * Checks the order in which scenes are loaded and unloaded, and what a stored scene record looks
 * like. EmptyScenes notes each stage in Steps, and the tests add the changer's own events to the
 * same list, so one comparison covers both. A change goes either behind a loading scene or, with
 * no loading panel, straight across.
 */
using Halix;
using Modules.Common.Json;
using Newtonsoft.Json.Linq;

namespace Pivra.Tests.Shell;

public sealed class SceneChangerTests : AppTest
{
    private readonly EmptyScenes scenes;

    public SceneChangerTests()
    {
        scenes = new EmptyScenes(World);
        Changer.ChangeScene(EScene.Lobby, ELoadingPanelType.None);
        World.Step(10);
        // The way into the lobby is only preparation. It is cleared, and the event is hooked up
        // afterwards, so that the lists begin with the change under test.
        scenes.Steps.Clear();
        Changer.onSceneLoadEnded += () => scenes.Steps.Add("ended");
    }

    private SceneChanger Changer => scenes.Changer;

    [Fact]
    public void Behind_the_loading_scene_the_old_screen_goes_before_the_new_one_comes()
    {
        var progress = new List<float>();
        Changer.onProgressValueChanged += progress.Add;

        Changer.ChangeScene(EScene.CodeCanvas);
        // Input comes back only at the end of the change, so this waits for all its stages.
        Assert.True(World.StepUntil(() => UIManager.Instance.InputEnabled));

        Assert.Equal(
            ["Loading.Load", "Loading.PostLoad", "Lobby.Unload", "CodeCanvas.PreLoad", "CodeCanvas.Load", "Loading.Unload", "CodeCanvas.PostLoad", "ended", "CodeCanvas.OnLoaded"],
            scenes.Steps);
        Assert.Equal((5, 0.05f, 1f), (progress.Count, progress[0], progress[^1]));
        // Equal to its sorted self, so the progress never falls back.
        Assert.Equal(progress.Order(), progress);
    }

    [Fact]
    public void Seamlessly_the_new_screen_comes_first_and_the_input_stays_off()
    {
        // Switched on first, so that the change itself must be what turns it off.
        UIManager.Instance.SetInputEnabled(true);
        Changer.onSeamlessLoadingDestinationLoaded += () => scenes.Steps.Add("both");

        Changer.ChangeScene(EScene.Settings, ELoadingPanelType.None);
        World.Step(10);

        // At "both" the two scenes are loaded together; the lobby goes only afterwards.
        Assert.Equal(["Settings.PreLoad", "Settings.Load", "both", "Lobby.Unload", "Settings.PostLoad", "ended"], scenes.Steps);
        Assert.False(UIManager.Instance.InputEnabled);
    }

    [Fact]
    public void A_second_change_waits_until_the_first_has_loaded()
    {
        Changer.ChangeScene(EScene.CodeCanvas);
        // Asked for while the first change is running, this one must be kept for later, neither
        // dropped nor mixed in.
        Changer.ChangeScene(EScene.Settings, ELoadingPanelType.None);
        World.Step(30);

        Assert.True(scenes.Steps.IndexOf("Loading.Unload") < scenes.Steps.IndexOf("Settings.PreLoad"));
        Assert.Equal(EScene.Settings, Changer.Current!.SceneType);
    }

    [Fact]
    public void A_record_is_stored_with_its_time_first_and_without_what_it_lacks()
    {
        PersistenceManager.SetPersistenceState(EScene.CodeCanvas, new CodeCanvasSceneInfo { ActivityId = 7 });
        var stored = PersistenceManager.GetPersistenceInfo<CodeCanvasSceneInfo>(EScene.CodeCanvas)!;

        var members = JObject.Parse(PivraJsonParser.Parser.SerializeToJson(stored)).Properties();
        Assert.Equal(["_time", "_model", "_activityId", "_buildingInstructionStep"], members.Select(member => member.Name));
        // Only the activity was set; 9 and -1 are the defaults of the other two. Members without a
        // value are missing from the names above.
        Assert.Equal(["9", "7", "-1"], members.Skip(1).Select(member => member.Value.ToString()));
        Assert.Matches(@"^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d$", stored.Time);
    }
}
