using Halix;
using Pivra.Services.Sync;

namespace Pivra.Tests.Journeys;

/// <summary>A virus scanner or a backup holds a file for a while. It is neither missing nor damaged, and locks nobody in or out.</summary>
public sealed class RefusedFileTests : MishapTest
{
    private const string Refused = "being used by another process";
    private const string Lesson = "data/Cat/Theme_210/Activity_211/Code";

    [Theory]
    [InlineData("data/preferences.json")]
    [InlineData("data/SerialisedProgress.json")]
    [InlineData(null)]
    [MayLog(Refused)]
    public void The_lobby_comes_without_it_and_what_is_reached_meanwhile_adds_to_what_it_holds(string? file)
    {
        var (root, markOfPresent) = (Root, Used.Disk.Files.Keys.First(name => name.StartsWith(Used.Projects["Present"], StringComparison.Ordinal) && name.EndsWith(".cloud", StringComparison.Ordinal)));
        FileStream? scanner = null;
        StartWith(Used.Disk, harm: () => scanner = Hold(Path.Combine(root, file ?? markOfPresent)));
        using (scanner)
        {
            SkipIntroductions();
            Whole.ToLobby();
            DataStorage.GetActivity(212)!.SetCompleted(true);
        }

        Ada.Synchronise();

        Assert.Equal([Done, 212], SynchronisationController.Instance.PivraProgressSynchroniser.LocalProgress.ActivityIdCompleted.Keys.Order());
        Assert.Equal(Used.Projects.Values.Order(), Listed);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    [MayLog(Refused, "can't be read now")]
    public void A_lesson_that_is_done_keeps_its_program_when_that_is_refused_at_the_tap(bool staysRefused)
    {
        StartWith(Used.Disk);
        SkipIntroductions();
        Whole.ToLobby();
        var activity = DataStorage.GetActivity(Done)!;
        using (var scanner = Hold(Path.Combine(Root, Lesson, "metadata.json")))
        {
            Whole.BeginToOpen(new CodeCanvasSceneInfo(ZIBHub.Instance.GetTemplateFolderPath(activity), activity), ELoadingPanelType.CardboardActivity);
            if (!staysRefused)
                scanner.Dispose();
            Whole.Until(() => Whole.IsAt(EScene.CodeCanvas));
        }

        Assert.Equal(staysRefused, ZIBHub.ProjectHandle is null);
        Assert.Equal(WorkIn(Used.Disk, Lesson), WorkIn(new DiskState(Root), Lesson));
    }

    private static FileStream Hold(string path) => new(path, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
}
