/*
 * Opens activities and projects on the code canvas of the whole app and checks what a visit leaves
 * behind: completion, the free play palette, dates, synchronisation and the fate of damaged
 * projects. The plain path is Open, which reaches the lobby and marks the tutorial as done, then
 * Run, then Whole.Leave. Tests of damage spoil or lock a file first, open the project and let
 * TakeTheWayBack check the message and return to the lobby. Each test that asks DataStorage for an
 * activity goes to the lobby before that.
 */
using Coding.Tests.Framework.Logging;
using Desktop;
using Engine.Input;
using Halix;
using Kivo.Logger;
using Modules.Common.Input;
using Pivra.Services.Sync;
using Programming;
using Utilities;

namespace Pivra.Tests.Shell;

public sealed class CodeCanvasSceneTests : WholeAppTest
{
    private const int HandsOff = 711;
    private const int FreePlay = 791;

    /// <summary>
    /// Reads the file at each use, so a value kept in a variable can be compared with a later
    /// state.
    /// </summary>
    private static string FreePlayPalette => File.ReadAllText(PathUtility.FreeplayPalettePath(ModelType.QuellithRemix)!);

    [Fact]
    public void An_activity_is_done_by_running_it_but_not_by_its_calibration_nor_by_a_run_of_another()
    {
        var freePlay = Open(FreePlay);
        Run();
        Whole.Leave();
        var palette = FreePlayPalette;

        var activity = Open(HandsOff);
        // Leaves without Run, so whatever the canvas does by itself on opening has to count for
        // nothing.
        Whole.Leave();
        // The first value shows that a run in free play doesn't complete free play either, the
        // last that an activity merely visited leaves the palette alone.
        Assert.Equal((false, false, palette), (Prefs.GetActivityCompleted(freePlay), Prefs.GetActivityCompleted(activity), FreePlayPalette));

        Open(HandsOff);
        Run();
        Whole.Leave();
        Assert.True(Prefs.GetActivityCompleted(activity));
        Assert.NotEqual(palette, FreePlayPalette);
    }

    [Fact]
    public void It_is_also_done_when_the_app_is_closed_in_it()
    {
        Whole.ToLobby();
        var palette = FreePlayPalette;
        var activity = Open(HandsOff);
        Run();
        // Restarts with the canvas still open and without Leave, so the completion has to be
        // stored while the app closes.
        Whole.Restart();
        Whole.ToLobby();

        Assert.True(Prefs.GetActivityCompleted(DataStorage.GetActivity(activity.Id)!));
        Assert.NotEqual(palette, FreePlayPalette);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_activity_starts_afresh_and_is_not_done_until_its_tutorial_is(bool isTutorialDone)
    {
        Whole.ToLobby();
        var activity = DataStorage.GetActivity(211)!;
        // A marker in the project's folder: it is gone after the visit if the project was
        // installed afresh, and stays if the child's work was kept.
        var childsWork = Path.Combine(activity.GetProjectFolder().FolderPath, "mine.txt");
        File.WriteAllText(childsWork, "");
        Prefs.SetTutorialComplete(activity, isTutorialDone);

        // Its canvas starts empty, so the run is only reported.
        Whole.Open(activity.Id);
        ZIBHub.ExecutionEngineEventHandler.ExecutionCallback(ExecutionType.Program, state: true);
        Whole.Leave();
        Assert.Equal((isTutorialDone, isTutorialDone), (File.Exists(childsWork), Prefs.GetActivityCompleted(activity)));
    }

    [Fact]
    public void The_back_arrow_beckons_only_when_the_lesson_is_over()
    {
        Whole.Open(111);
        var beckoning = UIManager.Instance.Get<CCBackButton>()!.IndicatorModifiers;
        new HandFollower(Whole)
        {
            Beforehand = _ =>
            {
                // Seven idle seconds during the lesson mustn't set the arrow going, while after
                // the lesson it has to start within ten.
                World.StepSeconds(7);
                Assert.False(beckoning.IsAnimating());
            },
        }.FinishTutorial();

        Assert.True(World.StepUntil(beckoning.IsAnimating, seconds: 10));
    }

    [Fact]
    public void Stop_beckons_while_a_joystick_is_left_that_no_program_reads()
    {
        Whole.OpenSample("RemoteControl");
        var beckoning = World.FindComponent<StopControl>()!.BeckoningModifiers;
        World.Tap("Socket/Play");
        World.StepSeconds(1);
        // The joystick is up here as well, but a program is running with it, so Stop stays at
        // rest.
        Assert.Equal((false, true), (beckoning.IsAnimating(), UIBlockWidgetPanel.Instance!.IsAnyWidgetsActive));
        World.Tap("Socket/Stop");
        World.StepSeconds(1);

        // Shows the joystick by hand, with no run behind it. The tap on Stop below then has to put
        // it away although there is nothing to stop.
        UIBlockWidgetPanel.Instance.UpdateBlockVisibility(UIBlockType.Joystick, visible: true, updateUI: true);
        Assert.True(World.StepUntil(beckoning.IsAnimating, seconds: 2));
        World.Tap("Socket/Stop");
        World.StepSeconds(1);
        Assert.Equal((false, false), (beckoning.IsAnimating(), UIBlockWidgetPanel.Instance.IsAnyWidgetsActive));
    }

    [Theory]
    [InlineData(PaletteLevel.Level_1)]
    [InlineData(PaletteLevel.Level_2)]
    [InlineData(PaletteLevel.Level_3)]
    public void No_tab_of_an_own_project_is_empty(PaletteLevel level)
    {
        var project = Whole.AddProject();
        project.SetPaletteLevel(level);

        Whole.OpenCreative(project);

        Assert.DoesNotContain(PaletteStateController.Instance.GetTabDefinitions(), tab => tab.IsEmpty);
    }

    [Theory]
    [InlineData(HandsOff, false)]
    [InlineData(FreePlay, true)]
    public void Only_leaving_an_own_project_asks_for_a_synchronisation(int id, bool asks)
    {
        Open(id);
        // The request is seen only by its log line, so the level must let INFO through and the
        // appender must be in place before Leave. Changing the text "Synchronise:" breaks this
        // test.
        var log = new RecordingAppender();
        LogManager.RootLevel = LogLevel.INFO;
        LogManager.AddAppender(log);
        SynchronisationController.Instance.AutoSynchronisationEnabled = true;

        Whole.Leave();
        Assert.Equal(asks, log.Records.Any(record => record.Text.StartsWith("Synchronise:", StringComparison.Ordinal)));
    }

    [Fact]
    public void A_visit_dates_the_project()
    {
        var activity = Open(HandsOff);
        World.StepSeconds(5);
        Whole.Leave();

        // Five seconds pass on the canvas and leaving takes time too, so a date written on opening
        // would be too old; only one written later fits the range.
        Assert.InRange(World.Clock.UtcNow - activity.GetProjectFolder().LastModificationTime, TimeSpan.Zero, TimeSpan.FromSeconds(5));
    }

    [Theory]
    [InlineData("program.json", true)]
    [InlineData("metadata.json", true)]
    [InlineData("program.json", false)]
    [InlineData("metadata.json", false)]
    [MayLog("ZIBHub", "JsonReaderException")]
    public void A_damaged_project_is_told_of_and_left_as_it_is_unless_it_can_be_installed_anew(string file, bool isActivitysOwn)
    {
        Whole.ToLobby();
        var activity = DataStorage.GetActivity(isActivitysOwn ? HandsOff : FreePlay)!;
        // Without this the activity would start afresh and the damage would be gone before
        // anything read it.
        Prefs.SetTutorialComplete(activity, true);
        // The free play case damages a duplicate, so the template stays whole and can be opened at
        // the end.
        var path = (isActivitysOwn ? activity.GetProjectFolder() : FreePlayUtility.CreateProjectDuplicate(activity.GetProjectFolder(), updateCreationDate: true, destinationFolder: "", copyThumbnail: false)).FolderPath;
        File.WriteAllText(Path.Combine(path, file), "{ broken");
        // Read after the damage on purpose: if metadata.json is the broken file, this holds the
        // broken text, and the comparison below works for both files.
        var before = File.ReadAllText(Path.Combine(path, "metadata.json"));

        Whole.Open(new CodeCanvasSceneInfo(path, activity), isActivitysOwn ? ELoadingPanelType.CardboardActivity : ELoadingPanelType.CardboardFreeplay);
        TakeTheWayBack();

        // An activity's own project can be installed again, so the damaged one is moved to
        // Unreadable, where exactly one folder must lie. A free play copy can't be replaced and
        // stays where it is.
        var kept = isActivitysOwn ? Assert.Single(Directory.GetDirectories(PathUtility.InstallRootPath + "Unreadable")) : path;
        Assert.Equal(("{ broken", before), (File.ReadAllText(Path.Combine(kept, file)), File.ReadAllText(Path.Combine(kept, "metadata.json"))));
        Whole.Open(activity.Id, connects: false);
        Assert.NotNull(ZIBHub.ProjectHandle);
    }

    [Theory]
    [InlineData(HandsOff, "program.json")]
    [InlineData(FreePlay, "metadata.json")]
    [MayLog("SorelProjectFolder")]
    public void A_project_that_cannot_be_read_now_is_told_of_and_opens_later(int id, string file)
    {
        Whole.ToLobby();
        var activity = DataStorage.GetActivity(id)!;
        Prefs.SetTutorialComplete(activity, true);
        var project = activity.GetProjectFolder();
        project.SetName("Mine");
        var info = new CodeCanvasSceneInfo(project.FolderPath, activity);
        // FileShare.None locks the file for the length of the block, so it is whole but can't be
        // read. The way back is taken inside, while the lock still holds.
        using (File.Open(project.PathWithinFolder(file), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Whole.Open(info, ELoadingPanelType.CardboardActivity);
            TakeTheWayBack();
        }

        Whole.Open(info, ELoadingPanelType.CardboardActivity);
        // The name given above proves that the project was left in place and not replaced by a
        // fresh one.
        Assert.Equal("Mine", new SorelProjectFolder(ZIBHub.Instance.CurrentProjectPath!, isReadOnly: true).MetaData!.Name);
    }

    [Fact]
    [MayLog("ZIBHub", "JsonReaderException")]
    public void A_damaged_template_locks_the_childs_projects_only_once()
    {
        Whole.ToLobby();
        var activity = DataStorage.GetActivity(FreePlay)!;
        var template = activity.GetProjectFolder();
        var path = FreePlayUtility.CreateProjectDuplicate(template, updateCreationDate: true, destinationFolder: "", copyThumbnail: false).FolderPath;
        // Spoiled after the duplicate was made, so the damage reaches the child's project only
        // through CopyPalette.
        template.SaveText("palette.json", "{ broken");

        OpenAsTheGridDoes();
        TakeTheWayBack();
        // Copies the palette from the template once more, so by now the template mustn't pass the
        // damage on.
        OpenAsTheGridDoes();
        Assert.NotNull(ZIBHub.ProjectHandle);

        void OpenAsTheGridDoes()
        {
            FreePlayUtility.CopyPalette(template.FolderPath, path);
            Whole.Open(new CodeCanvasSceneInfo(path, activity), ELoadingPanelType.CardboardFreeplay);
        }
    }

    [Theory]
    [InlineData(ELoadingPanelType.CardboardActivity)]
    [InlineData(ELoadingPanelType.CardboardFreeplay)]
    [InlineData(ELoadingPanelType.CreativeCanvas)]
    public void An_unknown_activity_leads_back_to_the_lobby(ELoadingPanelType behind)
    {
        Whole.Open(new CodeCanvasSceneInfo { Model = ModelType.Cat, ActivityId = 4711, ProjectPath = "nowhere" }, behind);
        TakeTheWayBack();
    }

    [Fact]
    public void A_slow_double_click_on_back_leaves_the_chooser_but_not_the_project()
    {
        Whole.OpenSample("AirGuitar");
        BigLibView.Instance!.Show(IconLibrary.Instance.IconBigLibrary(), null, (string _) => { }, null, null);
        World.StepSeconds(1);
        // The point is taken while the chooser is open, because the second click has to land on
        // the same spot after it has closed.
        var back = World.PointOn("GlobalBack");

        World.Click(back);
        World.StepSeconds(0.4);
        World.Click(back);
        World.StepSeconds(3);

        Assert.Equal((null, false), (InteractionLifespan.CurrentInteraction, Whole.IsAt(EScene.Lobby)));
    }

    [Fact]
    public void Escape_at_the_parental_gate_does_not_reach_the_canvas_below()
    {
        Open(FreePlay);
        var (hasGoneBack, isRefused) = (false, false);
        KeyboardInputManager.Instance.AddKeyEventJobs(new KeyEventJob(this, KeyEventType.OnKeyDown, [KeyCode.Escape], () => hasGoneBack = true));
        KivoIntegrationHandler.Instance.ShowParentalGate(null, () => isRefused = true);
        World.StepSeconds(1);

        World.Strike(KeyCode.Escape);
        World.StepSeconds(1);
        Assert.Equal((true, false), (isRefused, hasGoneBack));

        // The counter-check: with the gate gone the same job hears the key, so its silence before
        // was the gate's doing.
        World.Strike(KeyCode.Escape);
        World.StepSeconds(1);
        Assert.True(hasGoneBack);
    }

    /// <summary>With its tutorial done.</summary>
    private ActivityData Open(int id)
    {
        Whole.ToLobby();
        Prefs.SetTutorialComplete(DataStorage.GetActivity(id)!, true);
        return Whole.Open(id);
    }

    private void Run()
    {
        // Nothing here stops the run; callers go straight on to Leave or Restart.
        ZIBHub.Instance.ToggleExecution(true);
        World.StepSeconds(1);
    }

    private void TakeTheWayBack()
    {
        Assert.Null(ZIBHub.ProjectHandle);
        World.StepSeconds(0.5);
        World.Tap("Notice/Back");
        Whole.Until(() => Whole.IsAt(EScene.Lobby));
        // Besides the lobby, the message must be gone and the input back on, or the child would be
        // stuck there.
        Assert.Equal((null, true), (World.Find("Notice"), UIManager.Instance.InputEnabled));
    }
}
