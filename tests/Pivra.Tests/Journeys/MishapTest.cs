using System.Text;
using Engine.Clocks;
using Halix;
using Kivo;
using Kivo.Sync;
using Pivra.Services.Sync;
using Programming;
using Utilities;

namespace Pivra.Tests.Journeys;

/// <summary>
/// Base of tests in which a device that has long been in use comes to harm. Bo has had it before Ada. She has done an
/// activity, and her projects are in the cloud, but for the one with a recording. One of Bo's presents is still to be taken.
/// </summary>
public abstract class MishapTest : WholeAppTest
{
    protected const int Done = 211;

    private static Device? used;

    protected MishapTest() => Ada = new Owner(Whole);

    protected Owner Ada { get; }

    /// <summary>It is made once for all tests.</summary>
    protected Device Used => used ??= Use();

    /// <summary>Holds the app's folders, and that of the services.</summary>
    protected string Root => Path.GetDirectoryName(World.Folders.PersistentData)!;

    /// <summary>The folders of all projects that the app lists.</summary>
    protected List<string> Listed => [.. FreePlayUtility.GetUserProjects().Select(project => DiskState.PathBelow(Root, project.FolderPath)).Order()];

    /// <summary>What the services keep of projects, with the dates of their uploads.</summary>
    protected string[] InCloud => [.. Ada.Await(KivoRoot.Instance!.pivraService.GetMyProjectList())!.data!.Select(copy => $"{copy.ID} {copy.ModificationDate}").Order()];

    protected static void SkipIntroductions()
    {
        Prefs.SetIsFirstTimeOpen(false);
        Prefs.SetWhatsNewShown();
    }

    /// <param name="name">Of one of the used device's projects.</param>
    protected string FolderOf(string name) => Path.Combine(Root, Used.Projects[name]);

    /// <summary>Stands at the splash, some hours after the device was last used, with exactly that on its disk.</summary>
    protected void StartWith(DiskState disk, Action? harm = null, int hoursLater = 1)
    {
        var root = Root;
        Whole.Restart(meanwhile: () =>
        {
            disk.PutInto(root);
            harm?.Invoke();
        });
        ((SteppedClockSource)World.Clock.Source).StartUtc += TimeSpan.FromHours(hoursLater);
    }

    /// <returns>What it leaves on the disk.</returns>
    protected DiskState Quit()
    {
        var (root, disk) = (Root, default(DiskState));
        Whole.Restart(meanwhile: () => disk = new DiskState(root));
        return disk!;
    }

    /// <summary>
    /// Goes to the lobby and synchronises. Then no folder is left out of the lists, every project is valid and has a name of its own,
    /// and the cloud holds the same. Only "Blocks" may have changed or gone.
    /// </summary>
    /// <param name="after">The only other state that it may have, if that is known.</param>
    protected void AssertEachProjectIsWhole(DiskState? after)
    {
        Whole.ToLobby();
        Ada.Synchronise();
        Ada.Synchronise();
        var (disk, blocks, projects) = (new DiskState(Root), Used.Projects["Blocks"], FreePlayUtility.GetUserProjects());

        Assert.All(Used.Projects.Values.Except([blocks]), folder => Assert.Equal(WorkIn(Used.Disk, folder), WorkIn(disk, folder)));
        Assert.Contains(WorkIn(disk, blocks), new[] { WorkIn(Used.Disk, blocks), WorkIn(after ?? disk, blocks) });
        Assert.Equal(Listed.Contains(blocks), WorkInCloud(blocks) is not null);
        Assert.Equal(projects.Count, FreePlayUtility.Templates.Sum(template => Directory.GetDirectories(PathUtility.ActivityFolderPath(template)).Length - 1));
        Assert.Distinct(projects.Where(project => !project.IsReceived).Select(project => project.MetaData!.Name).Append("New Project"));
        foreach (var (project, folder) in projects.Select(project => (project, DiskState.PathBelow(Root, project.FolderPath))))
        {
            Assert.Null(ZIBHub.Instance.ValidateProject(project));
            Assert.Equal(project.HasUserRecordedAudioData || folder == Used.Projects["Bo's"] ? null : WorkIn(disk, folder), WorkInCloud(folder));
        }
    }

    /// <summary>What the cloud's copy holds, in the form of <see cref="WorkIn"/>; none when there is none.</summary>
    protected string? WorkInCloud(string folder)
    {
        var (cloud, scratch) = (KivoRoot.Instance!.pivraService, World.Folders.TemporaryCache);
        if (Ada.Await(cloud.GetMyProjectList())!.data!.Find(copy => copy.ID == Path.GetFileName(folder)) is not { } found)
            return null;

        ProjectArchive.Unpack(Ada.Await(cloud.DownloadProject(found.ServerID, scratch)), scratch + "/copy");
        return WorkIn(new DiskState(scratch), "copy");
    }

    /// <summary>The program and the own blocks of a project, as one text.</summary>
    protected static string WorkIn(DiskState disk, string folder) => string.Join('\n', disk.Files
        .Where(file => file.Key.StartsWith(folder + "/", StringComparison.Ordinal) && Path.GetFileName(file.Key) is "program.json" or "playCanvas.json" or "compositeBlock.json" or "audioSamples.bytes")
        .Select(file => file.Key[folder.Length..] + Encoding.Latin1.GetString(file.Value)).Order(StringComparer.Ordinal));

    /// <summary>From its grid.</summary>
    protected bool Opens(string folder)
    {
        Ada.ShowProjectsOf(Enum.Parse<ModelType>(DiskState.PathBelow(World.Folders.PersistentData, Path.Combine(Root, folder)).Split('/')[0]));
        return Ada.Open(Path.Combine(Root, folder));
    }

    /// <summary>From the splash to the end of the synchronisation that follows it. Whether it works is for the caller to find out.</summary>
    /// <param name="begin">Called when the child is about to do the deed itself.</param>
    protected void Do(string deed, Action begin)
    {
        Ada.ShowProjectsOf(ModelType.Cat);
        Ada.Synchronise();
        var folder = FolderOf("Blocks");
        if (deed == "save")
        {
            Assert.True(Ada.Open(folder));
            Whole.Connect();
            World.StepSeconds(2);
        }

        begin();
        switch (deed)
        {
            case "save":
                Ada.MakeOwnBlock();
                break;
            case "create":
                Ada.MakeProject();
                break;
            case "duplicate":
                Ada.Duplicate(FolderOf("Voice"));
                break;
            case "rename":
                Ada.Rename(folder, "Other");
                break;
            case "delete":
                Ada.Delete(folder);
                break;
            case "receive":
                var before = Listed.Count;
                Assert.Equal(Ada.TakeFromFriend() ? before + 1 : before, Listed.Count);
                break;
            case "download":
                Directory.Delete(folder, recursive: true);
                break;
        }

        Whole.ToLobby();
        Ada.Synchronise();
    }

    private Device Use()
    {
        var (ada, projects) = (Whole.Services.Accounts.Add("Ada").Id, new Dictionary<string, string>());
        Whole.Services.Accounts.Add("Bo");
        SkipIntroductions();
        Whole.ToLobby();

        Ada.LogIn("Bo");
        Make("Bo's", ModelType.Cat, () => Ada.AddBlock());
        for (var presents = 0; presents < 2; presents++)
        {
            SynchronisationController.Instance.PivraProjectSharingController.ShareProject(FreePlayUtility.GetUserProjects()[0], [ada]);
            World.StepSeconds(1);
        }

        Ada.LogIn("Ada");
        Prefs.SetTutorialComplete(DataStorage.GetActivity(Done)!, true);
        Whole.Open(Done);
        World.StepSeconds(2);
        Ada.AddBlock();
        ZIBHub.ExecutionEngineEventHandler.ExecutionCallback(ExecutionType.Program, state: true);
        Whole.Leave();

        Assert.True(Ada.TakeFromFriend());
        projects["Present"] = Listed.Except(projects.Values).Single();
        Make("Walker", ModelType.CreativeCanvas, () => Ada.AddBlock(), template: "Walker");
        Make("Blocks", ModelType.Cat, Ada.MakeOwnBlock);
        Make("Voice", ModelType.Cat, Ada.Record);
        Ada.Synchronise();

        var cloud = InCloud;
        return new Device(Quit(), projects, cloud);

        void Make(string name, ModelType model, Action work, string? template = null)
        {
            Ada.ShowProjectsOf(model);
            Assert.True(Ada.MakeProject(template));
            var folder = ZIBHub.Instance.CurrentProjectPath!;
            Whole.Connect();
            World.StepSeconds(2);
            work();
            Ada.ShowProjectsOf(model);
            Ada.Rename(folder, name.Replace("'", ""));
            projects[name] = DiskState.PathBelow(Root, folder);
        }
    }

    /// <param name="Projects">Their folders: "Blocks", "Voice", "Walker", "Present" and "Bo's".</param>
    protected sealed record Device(DiskState Disk, Dictionary<string, string> Projects, string[] Cloud);
}
