using Halix;
using Kivo.Sync;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Pivra.Services.Sync;
using Programming;
using Programming.Persistence;
using StandIns.Services;
using StandIns.Services.Server;
using Utilities;

namespace Pivra.Tests.Services.Sync;

/// <summary>
/// Base of tests in which projects travel. Devices take turns, each with the coding component and a cat, whose theme 10 has
/// the activities 11 and 12 after it, and whose projects lie in 31. A project's work is a note in a file of its own.
/// </summary>
public abstract class SyncTest : AccountTest
{
    protected const string Uploads = "code/upload", Downloads = "/download", Lists = "code/list", States = Hosts.AppState;
    protected const int FreePlay = 31;

    private const string NoteFile = "note.json";

    protected SyncTest() => Boot();

    protected static SynchronisationController Sync => SynchronisationController.Instance;

    protected static ActivityData Activity => DataStorage.GetActivity(FreePlay)!;

    protected static List<SorelProjectFolder> Projects => [.. FreePlayUtility.GetUserProjects().OrderBy(project => project.GetProjectID())];

    protected static string[] Notes => [.. Projects.Select(NoteOf)];

    protected List<ProjectModel> InCloud => Await(Root.pivraService.GetMyProjectList())!.data!;

    protected static Fault Late => Fault.LateAnswer(TimeSpan.FromSeconds(3));

    protected static string PathOf(int id) => PathUtility.ActivityFolderPath(Activity) + id;

    protected static SorelProjectFolder Project(int id) => new(PathOf(id), isReadOnly: false);

    protected static string NoteOf(SorelProjectFolder project) => JsonConvert.DeserializeObject<string>(project.LoadText(NoteFile, isRequired: true)!)!;

    protected static Dictionary<string, string> FilesOf(int id) => Directory.GetFiles(PathOf(id), "*", SearchOption.AllDirectories)
        .ToDictionary(path => Path.GetRelativePath(PathOf(id), path), File.ReadAllText);

    protected static void Delete(int id) => FreePlayUtility.DeleteActivity(Project(id), deleteRemotely: true);

    protected static void Record(int id) => Project(id).SaveBinaryData("RecordedAudio/1/" + PersistenceUtil.AudioBinaryFileName, [1, 2]);

    /// <summary>As the coding component does: it dates the metadata, but not the sync record.</summary>
    protected static void Save(int id, string note)
    {
        var project = Project(id);
        project.SaveText(NoteFile, JsonConvert.ToString(note));
        project.MetaData!.modificationDate = PMetaData.Timestamp();
        project.SaveMetaData();
    }

    protected static SorelProjectFolder Make(int id, string note)
    {
        var metaData = new PMetaData(PMetaData.Timestamp(), PMetaData.Timestamp(), "Ada's own", PersistenceUtil.DefaultThumbnailName, 0);
        var program = new PProgram(Coding.Tests.ProjectTest.CanvasOf("Start"), null, null, null) { activeStartupCanvases = [CanvasType.Programming] };
        var project = new PProject(metaData, new ProjectFolder(PathOf(id), SaveStrategy.NormalSave), program, new PPlayCanvas(), []);
        Programming.Persistence.PersistenceManager.Instance.SaveProjectToDisk(project, evenIfReadOnly: false);
        Project(id).Repair();
        Save(id, note);
        return Project(id);
    }

    /// <summary>Opens it a while later, unless a run takes it away meanwhile. That dates it, renews its palette, and may word its program anew.</summary>
    protected void Look(int id)
    {
        Skip(TimeSpan.FromSeconds(2));
        if (!Directory.Exists(PathOf(id)))
            return;

        var project = Project(id);
        project.SetLastModificationDate(World.Clock.UtcNow);
        project.SaveText(PersistenceUtil.PaletteJsonFileName, $$"""{ "of": {{World.Clock.UtcNow.Ticks}} }""");
        var program = JObject.Parse(project.LoadText(PersistenceUtil.ProgramJsonFileName, isRequired: true)!);
        program["autoPlayOnStartup"] = false;
        project.SaveText(PersistenceUtil.ProgramJsonFileName, new JObject(program.Properties().Reverse()).ToString());
    }

    protected void Edit(int id, string note)
    {
        Look(id);
        Save(id, note);
    }

    /// <summary>Ends the app, whatever it waits for, and starts that device's.</summary>
    /// <param name="user">Logs in, unless they are so already.</param>
    /// <param name="meanwhile">Called while no app runs.</param>
    protected void SwitchTo(string device, string? user = "Ada", Action? meanwhile = null)
    {
        Quit(device);
        meanwhile?.Invoke();
        Boot();
        if (user is not null)
            Become(user);
    }

    protected void Become(string user)
    {
        if (!Id.IsAuthenticated || Root.profileService.UserProfile!.UserID != StandIns.Accounts.All.FirstOrDefault(account => account.Name == user)?.Id)
            LogIn(user);
    }

    /// <summary>A whole run, with all its transfers.</summary>
    protected void Run()
    {
        Sync.Synchronise();
        Settle();
    }

    /// <summary>A run up to its first request to that address, whose answer comes late.</summary>
    protected void RunUntil(string partOfAddress, Fault? fault = null)
    {
        var before = Calls(partOfAddress).Count;
        Server.Faults.Add(partOfAddress, fault ?? Late, times: 1);
        Sync.Synchronise();
        Assert.True(World.StepUntil(() => Calls(partOfAddress).Count > before));
    }

    protected void Settle()
    {
        Assert.True(World.StepUntil(() => !Sync.IsBusy, seconds: 300));
        World.Step(5);
    }

    protected void Share(int id, string friend)
    {
        Sync.PivraProjectSharingController.ShareProject(Project(id), [StandIns.Accounts.All.Single(account => account.Name == friend).Id]);
        World.Step(10);
    }

    protected List<ProjectModel> SharedWithMe()
    {
        ProjectModelListResponse? reply = null;
        KivoIntegrationHandler.Instance.GetProjectListSharedWithMe(answer => reply = answer);
        Assert.True(World.StepUntil(() => reply is not null, seconds: 100));
        return reply!.ProjectModels ?? [];
    }

    protected bool Take(ProjectModel project)
    {
        bool? isTaken = null;
        Sync.PivraProjectSharingController.DownloadSharedProject(project, reply => isTaken = reply.Successful);
        Assert.True(World.StepUntil(() => isTaken is not null, seconds: 100));
        return isTaken!.Value;
    }

    private static ActivityTheme Holding(ActivityTheme theme, params ActivityData[] activities)
    {
        theme.SetActivityData(activities, setIds: true);
        return theme;
    }

    private void Boot()
    {
        const ModelType cat = ModelType.Cat;
        var themes = new ActivityThemeList(cat);
        var tutorial = new Halix.Tutorial { Actions = [new()] };
        themes.Add(Holding(new() { Id = 10, Model = cat }, new() { Id = 11, Model = cat, Tutorial = tutorial }, new() { Id = 12, Model = cat, Tutorial = tutorial }));
        themes.SetFreePlay(Holding(new() { Id = 30, Model = cat, IsFreePlay = true }, new ActivityData { Id = FreePlay, Model = cat }));
        var models = new ModelList();
        models.Add(new ModelListEntry(cat, themes));
        DataStorage.OnLoaded(new DataStorageContent(models, null));

        World.CreateObject("Synchronisation").AddComponent<SynchronisationController>();
        KivoIntegrationHandler.OnPreInitializationComplete += configure => configure(false, "kivo-pivra", "en-US");
        Start();
        World.StartBridge();
        Sync.Setup(enableAutoSync: false);
    }
}
