using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;
using Desktop;
using Engine.Files;
using Engine.Input;
using Halix;
using Programming;

namespace Pivra.Tests.Journeys;

/// <summary>Each deed is done once, and the app is then started on what lay on the disk between its steps.</summary>
public sealed partial class KillTests : MishapTest
{
    [GeneratedRegex(@"\d+-\d+-\d+T[\d:]+")]
    private static partial Regex Date { get; }

    [Theory]
    [InlineData("save")]
    [InlineData("create")]
    [InlineData("duplicate")]
    [InlineData("rename")]
    [InlineData("delete")]
    [InlineData("receive")]
    [InlineData("download")]
    public void Each_project_is_as_before_or_as_after_and_the_cloud_follows(string deed)
    {
        StartWith(Used.Disk);
        var moments = MomentsOf(begin => Do(deed, begin), below: Path.GetDirectoryName(Used.Projects["Blocks"])!.Replace('\\', '/'));
        Assert.True(moments.Count > 1);

        foreach (var disk in moments)
        {
            StartWith(disk, hoursLater: 2);
            AssertEachProjectIsWhole(after: moments[^1]);
        }
    }

    /// <summary>Without its records, half of it would be taken for a new project, and go to whoever is logged in.</summary>
    [Fact]
    public void A_deleted_project_is_never_there_in_half_and_the_next_start_removes_what_is_left()
    {
        StartWith(Used.Disk);
        var folder = Used.Projects["Voice"];
        Ada.ShowProjectsOf(ModelType.Cat);
        var moments = MomentsOf(begin =>
        {
            begin();
            Ada.Delete(FolderOf("Voice"));
        }, below: folder);
        Assert.Equal([WorkIn(Used.Disk, folder), ""], moments.Select(disk => WorkIn(disk, folder)));
        Assert.NotEmpty(WorkIn(moments[1], "data/Temp/Deleted"));

        StartWith(moments[1], hoursLater: 2);
        Whole.ToLobby();

        Assert.Empty(WorkIn(new DiskState(Root), "data/Temp/Deleted"));
    }

    [Fact]
    public void A_change_of_user_that_is_cut_off_costs_no_child_what_is_in_a_lesson()
    {
        const string lesson = "data/Cat/Theme_210/Activity_211/Code";
        StartWith(Used.Disk);
        Whole.ToLobby();
        Ada.Synchronise();
        var moments = MomentsOf(begin =>
        {
            begin();
            Ada.LogIn("Bo");
        }, below: lesson);
        Assert.True(moments.Count > 1);

        foreach (var disk in moments)
        {
            StartWith(disk, hoursLater: 2);
            Whole.ToLobby();
            Ada.LogIn("Ada");

            Assert.True(Prefs.GetTutorialComplete(DataStorage.GetActivity(Done)!));
            Assert.Equal(WorkIn(Used.Disk, lesson), WorkIn(new DiskState(Root), lesson));
        }
    }

    [Fact]
    public void The_first_installation_is_done_again()
    {
        var moments = MomentsOf(begin =>
        {
            begin();
            Whole.ToLobby();
        }, below: "data");

        foreach (var disk in moments.Chunk(moments.Count / 3).Select(third => third[0]))
        {
            StartWith(disk);
            Whole.ToLobby();
            Assert.Equal(WorkIn(moments[^1], "data"), WorkIn(new DiskState(Root), "data"));
        }
    }

    [Fact]
    public void An_activity_that_counts_as_done_has_given_free_play_its_blocks()
    {
        const string palette = "data/Cat/Theme_290/Activity_291/Code/palette.json";
        StartWith(Used.Disk);
        var activity = Whole.Open(212, connects: false);
        Prefs.SetTutorialComplete(activity, true);
        ZIBHub.ExecutionEngineEventHandler.ExecutionCallback(ExecutionType.Program, state: true);
        var moments = MomentsOf(begin =>
        {
            begin();
            Whole.Leave();
        }, below: "data/SerialisedProgress.json");
        Assert.Equal(Used.Disk.Files[palette], moments[1].Files[palette]);

        StartWith(moments[1], hoursLater: 2);
        Whole.ToLobby();

        Assert.Contains("VisionProximitySensor", File.ReadAllText(Path.Combine(Root, palette)));
    }

    [Fact]
    public void A_model_is_built_on_at_the_page_that_was_shown_last()
    {
        Whole.Open(Done, isBuilt: false);
        World.Tap("Instructions/Next");
        World.Step();

        StartWith(new DiskState(Root));
        Whole.Open(Done, isBuilt: false);

        Assert.Equal("2", World.FindComponent<BuildingInstructionsController>()!.SliderText.Text);
    }

    [Fact]
    public void A_kill_after_a_rest_takes_none_of_what_was_built()
    {
        StartWith(Used.Disk);
        Ada.ShowProjectsOf(ModelType.Cat);
        Assert.True(Ada.Open(FolderOf("Blocks")));
        Whole.Connect();
        World.StepSeconds(2);
        Ada.AddBlock();
        World.StepSeconds(6);

        StartWith(new DiskState(Root));
        Ada.ShowProjectsOf(ModelType.Cat);
        Assert.NotNull(ProjectThumbnail.DateOf(Ada.TileOf(FolderOf("Blocks")).ProjectFolder));
        Assert.True(Ada.Open(FolderOf("Blocks")));

        var before = Regex.Count(WorkIn(Used.Disk, Used.Projects["Blocks"]), "\"operation\"");
        Assert.Equal(before + 1, Regex.Count(WorkIn(new DiskState(Root), Used.Projects["Blocks"]), "\"operation\""));
    }

    [Fact]
    public void What_a_child_adds_to_its_program_once_the_lesson_is_over_stays()
    {
        Whole.Open(111);
        new HandFollower(Whole).FinishTutorial();
        World.Drag("PaletteBlockStart", by: new Vector2(0, 300));
        World.RaiseFocus(false);
        var (disk, program) = (new DiskState(Root), DiskState.PathBelow(Root, ZIBHub.Instance.CurrentProjectPath!));
        Assert.Equal(2, Regex.Count(WorkIn(disk, program), "\"Start\""));

        StartWith(disk);
        Whole.Open(111);

        Assert.Equal(WorkIn(disk, program), WorkIn(new DiskState(Root), program));
    }

    /// <param name="below">Of moments that are alike there but for dates and pictures, only the first counts.</param>
    private List<DiskState> MomentsOf(Action<Action> act, string below)
    {
        var (root, moments) = (Root, new List<DiskState>());
        try
        {
            act(() => SafeFile.Changing += Note);
            Note(root);
            return moments;
        }
        finally
        {
            SafeFile.Changing -= Note;
        }

        void Note(string _)
        {
            lock (moments)
            {
                var now = new DiskState(root);
                if (moments is not [.., var last] || !Essence(last).SequenceEqual(Essence(now)))
                    moments.Add(now);
            }
        }

        IEnumerable<string> Essence(DiskState disk) => disk.Files
            .Where(file => file.Key.StartsWith(below, StringComparison.Ordinal) && Path.GetExtension(file.Key) is not (SafeFile.AsideEnding or ".png"))
            .Select(file => file.Key + Date.Replace(Encoding.Latin1.GetString(file.Value), "")).Order(StringComparer.Ordinal);
    }
}
