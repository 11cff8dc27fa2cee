using Engine.Files;
using Halix;
using Pivra.Services.Sync;
using Programming;

namespace Pivra.Tests.Journeys;

public sealed class FullDiskTests : MishapTest
{
    private const string NoRoom = "No space left on device";

    private int room = int.MaxValue;

    public FullDiskTests() => SafeFile.Filling += TakeRoom;

    private static IEnumerable<string> NamesOnDisk =>
        FreePlayUtility.GetUserProjectsByModel(ModelType.Cat).Select(project => project.MetaData!.Name).Where(name => name != "Bos").Order();

    [Theory]
    [InlineData("save", 2)]
    [InlineData("create", 6)]
    [InlineData("duplicate", 10)]
    [InlineData("rename", 0)]
    [InlineData("delete", 0)]
    [InlineData("receive", 5)]
    [InlineData("download", 1)]
    [MayLog(NoRoom)]
    public void A_deed_counts_whole_or_not_at_all_and_the_other_projects_still_open(string deed, int filesThatFit)
    {
        StartWith(Used.Disk);
        Do(deed, () => room = filesThatFit);
        Assert.True(room < 0);
        Ada.ShowProjectsOf(ModelType.Cat);
        if (deed != "download")
            Assert.Equal(NamesOnDisk, World.FindComponents<UIProjectActivityButton>().Select(tile => tile.NameTag.Label.Text).Order());

        StartWith(Quit(), hoursLater: 2);
        Assert.True(Opens(Used.Projects["Present"]));
        Assert.Equal(deed is not ("delete" or "download"), Listed.Contains(Used.Projects["Blocks"]));

        var disk = Quit();
        room = int.MaxValue;
        StartWith(disk, hoursLater: 3);
        AssertEachProjectIsWhole(after: null);
    }

    [Fact]
    [MayLog(NoRoom)]
    public void The_first_start_reaches_the_lobby_and_a_later_one_installs_the_rest()
    {
        room = 20;
        Whole.ToLobby();

        Whole.Restart(meanwhile: () => room = int.MaxValue);
        SkipIntroductions();
        Ada.ShowProjectsOf(ModelType.Cat);
        Assert.True(Ada.MakeProject());
    }

    [Fact]
    [MayLog(NoRoom)]
    public void An_activity_is_played_to_its_end()
    {
        StartWith(Used.Disk);
        room = 0;

        var activity = Whole.Open(212);
        World.StepSeconds(3);
        Prefs.SetTutorialComplete(activity, true);
        ZIBHub.ExecutionEngineEventHandler.ExecutionCallback(ExecutionType.Program, state: true);
        Whole.Leave();

        Assert.True(Prefs.GetActivityCompleted(activity));
    }

    [Fact]
    [MayLog(NoRoom)]
    public void A_change_of_user_waits_for_room_and_mixes_nothing_up()
    {
        StartWith(Used.Disk);
        Whole.ToLobby();
        Ada.Synchronise();
        room = 1;
        Ada.LogIn("Bo");

        room = int.MaxValue;
        Ada.Synchronise();
        var doneByBo = Prefs.GetActivityCompleted(DataStorage.GetActivity(Done)!);
        Ada.LogIn("Ada");

        Assert.Equal((false, true), (doneByBo, Prefs.GetActivityCompleted(DataStorage.GetActivity(Done)!)));
    }

    [Fact]
    [MayLog(NoRoom)]
    public void Progress_that_was_reset_on_a_full_disk_does_not_come_back()
    {
        StartWith(Used.Disk);
        Whole.ToLobby();
        Ada.Synchronise();
        room = 0;
        Prefs.ResetProgress();
        SynchronisationController.Instance.PivraProgressSynchroniser.UpdateResetTimestamp();
        room = int.MaxValue;
        Prefs.Save();

        StartWith(Quit(), hoursLater: 2);
        Whole.ToLobby();
        Ada.Synchronise();

        Assert.False(Prefs.GetActivityCompleted(DataStorage.GetActivity(Done)!));
    }

    /// <summary>The full disk may be told of, but nothing may be thrown.</summary>
    public override void Dispose()
    {
        SafeFile.Filling -= TakeRoom;
        Whole.Dispose();
        Assert.All(Whole.Faults, fault => Assert.Matches($"Kind = Error, Text = [^,]*{NoRoom}", fault));
    }

    /// <summary>The services have a disk of their own.</summary>
    private void TakeRoom(string path)
    {
        if (!path.Replace('\\', '/').Contains("/services/", StringComparison.Ordinal) && room-- <= 0)
            throw new IOException(NoRoom);
    }
}
