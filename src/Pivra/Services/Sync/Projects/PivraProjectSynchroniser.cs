using System.Globalization;
using Halix;
using Kivo.Core.Promises;
using Kivo.Sync;
using Utilities;
using static Pivra.Services.Sync.SynchronisationUtil;

namespace Pivra.Services.Sync;

/// <summary>
/// Decides for each project which way it goes. Where both sides hold work, both stay; and a deletion takes only what it knew.
/// The step ends when all transfers have been started.
/// </summary>
public sealed class PivraProjectSynchroniser(PivraProjectsAppStateSynchroniser appState) : Synchroniser, IUserState
{
    private readonly ProjectTransfers transfers = new(appState);

    public bool HasTransfers => transfers.UnderWay.Count > 0;

    /// <summary>Projects are found through the catalogue, and read by the coding component.</summary>
    internal static bool CanReadProjects => ZIBHub.Instance is { IsZIBInitialized: true } && DataStorage.IsReady;

    public static List<PivraProjectMetaData> GetMergedProjectList(IEnumerable<PivraProjectMetaData> localProjects, IEnumerable<PivraProjectMetaData> remoteProjects) =>
        [.. localProjects.Union(remoteProjects)];

    public override void SaveStateLocally()
    {
        foreach (var project in FreePlayUtility.GetUserProjects().Where(TakesPart))
            project.SavePivraProjectMetaData();
    }

    public void PrintRemoteProjects() => ForEachRemoteProject((_, project) =>
        Logger.Debug($"Found remote project. ServerID: {project.ServerID}, Application Project ID: {project.ID}, Model Type: {project.BuildName}"));

    public void DeleteAllRemoteProjects() => ForEachRemoteProject((cloud, project) =>
    {
        Logger.Debug($"Deleting project on remote. ServerID: {project.ServerID}, Application Project ID: {project.ID}, model type: {project.BuildName}");
        cloud.DeleteProject(project.ServerID, ProjectTransfers.OnProjectDeleteCompleted);
    });

    /// <summary>Projects name their owners themselves.</summary>
    string? IUserState.Owner => null;

    /// <summary>Those that name nobody yet are theirs for good, also one that can't be read or written just now.</summary>
    void IUserState.PutAsideFor(string userId)
    {
        foreach (var path in FreePlayUtility.ProjectPaths)
        {
            if (!int.TryParse(Path.GetFileName(path), CultureInfo.InvariantCulture, out var id))
                continue;

            try
            {
                NameOwner(new SorelProjectFolder(path, isReadOnly: false), userId);
            }
            catch (Exception error)
            {
                Logger.Warn($"{path} is noted as the project of the user before: {error.Message}");
                if (Prefs.GetProjectLeftBy(id).Length == 0)
                    Prefs.SetProjectLeftBy(id, userId);
            }
        }
    }

    void IUserState.TakeBackFor(string userId)
    {
    }

    protected override async Promise Step()
    {
        if (Cloud is not { } cloud || !CanReadProjects)
            return;

        if (!Prefs.GetPaletteUpgradeCompleted())
            UpdateCreativeCanvasPalettes();
        if (!appState.IsUpToDate)
            return;

        var busy = transfers.MovingFromNow();
        var reply = await Answer<ProjectModelListResponse>(cloud.GetMyProjectList);
        if (reply.ProjectModels is not { } remoteProjects || !CanReadProjects)
            return;

        var (user, folders, markName) = (LatestUser, FreePlayUtility.Templates.ConvertAll(PathUtility.ActivityFolderPath), CloudMark.FileName);
        var unchanged = await Beside(() => UnchangedProjects.Find(folders, markName));
        if (Cloud is not null && LatestUser == user && CanReadProjects)
            RunSynchronisation(cloud, remoteProjects, unchanged, busy);
    }

    private static void NameOwner(SorelProjectFolder project, string userId)
    {
        if (!IsMine(project))
            return;

        if (string.IsNullOrEmpty(project.PivraProjectMetaData!.author))
            project.PivraProjectMetaData.Update(PivraProjectMetaData.SameId, userId, newIcon: null, autoUpdateDateTime: false);
        else if (CloudMark.Of(project) is null)
            new ProjectState(project.FolderPath).NoteOwner();
    }

    /// <summary>A child's voice stays on the device, and so does the project that needs it. One without metadata waits for its rescue.</summary>
    private static bool TakesPart(SorelProjectFolder project) => project is { MetaData: not null, HasUserRecordedAudioData: false } && IsMine(project);

    /// <summary>None for what this app can't have uploaded.</summary>
    private static int? IdOf(ProjectModel project) => int.TryParse(project.ID, CultureInfo.InvariantCulture, out var id) && TextOf(id) == project.ID ? id : null;

    /// <summary>Once for each installation, in a run during which none of them is open.</summary>
    private static void UpdateCreativeCanvasPalettes()
    {
        var projects = FreePlayUtility.GetUserProjects().FindAll(project =>
            project.PivraProjectMetaData is { model: nameof(ModelType.CreativeCanvas), templateActivityId: FreePlayUtility.CreativeCanvasEmptyTemplateID });
        if (projects.Exists(project => new ProjectState(project.FolderPath).IsOpen))
            return;

        if (projects.Count > 0 && FreePlayUtility.GetCreativeCanvasEmptyProject() is { } template)
            projects.ForEach(project => FreePlayUtility.CopyPalette(template.FolderPath, project.FolderPath));
        Prefs.SetPaletteUpgradeCompleted();
    }

    private void RunSynchronisation(KivoIntegrationHandler cloud, List<ProjectModel> remoteProjects, Dictionary<int, CloudMark> unchanged, HashSet<int> busy)
    {
        if (Directory.Exists(TempProjectsFolderPath))
            Directory.Delete(TempProjectsFolderPath, recursive: true);
        Directory.CreateDirectory(TempProjectsFolderPath);

        var (deleted, shared) = (appState.DeletedProjectIDs.ToHashSet(), appState.SharedProjectIDs.ToHashSet());
        var leaving = deleted.Union(shared).Except(busy).Select(TextOf).ToHashSet();
        foreach (var path in FreePlayUtility.ProjectPaths.Where(path => leaving.Contains(Path.GetFileName(path))))
            ProjectTransfers.Try(path, () => LetGo(new ProjectState(path), busy));

        var here = FreePlayUtility.GetUserProjects().ToLookup(project => project.PivraProjectMetaData?.id);
        var there = remoteProjects.ToLookup(IdOf);
        transfers.Listed = [.. there.Select(group => group.Key).OfType<int>()];
        foreach (var id in here.Select(group => group.Key).OfType<int>().Union(transfers.Listed).Except(busy).Except(shared))
        {
            ProjectTransfers.Try(TextOf(id), () =>
            {
                var (folder, remote) = (here[id].FirstOrDefault(), there[id].FirstOrDefault());
                if (remote is not null && !deleted.Contains(id) && unchanged.GetValueOrDefault(id)?.IsOf(remote) == true)
                    return;

                var takesPart = folder is not null && TakesPart(folder);
                if (deleted.Contains(id))
                {
                    if (remote is not null && !takesPart)
                        transfers.DeleteFromCloud(cloud, id, remote);
                    return;
                }

                var local = takesPart ? new ProjectState(folder!.FolderPath) : null;
                var lead = local?.LeadOver(remote) ?? -1;
                if (lead > 0)
                    transfers.SyncProjectToBackend(cloud, local!.Folder, remote);
                else if (lead < 0 && remote is not null && (folder is null || takesPart))
                    transfers.SyncProjectToDevice(cloud, id, remote, local);
            });
        }
    }

    /// <summary>
    /// It was deleted elsewhere, or is a copy for friends that an older app took for one of the child's own. Work that nobody has
    /// thrown away goes on under another id.
    /// </summary>
    /// <param name="busy">An open project leaves when it is closed. Until then this holds the id under which it may go on.</param>
    private void LetGo(ProjectState project, HashSet<int> busy)
    {
        if (!TakesPart(project.Folder))
            return;

        if (project.IsOpen)
            busy.Add(Offshoot.IdOf(project));
        else if (appState.IsDeleted(project) || Offshoot.Move(project, FreePlayUtility.GetDestinationFolder(project.Folder.FolderPath)) is null)
            FreePlayUtility.DeleteActivity(project.Folder, deleteRemotely: true);
        else
            appState.OnProgramDeleted(project.Record.id, project);
    }

    private void ForEachRemoteProject(Action<KivoIntegrationHandler, ProjectModel> act) =>
        integrationHandler?.GetMyProjectList(reply => reply.ProjectModels?.ForEach(project => act(integrationHandler, project)));
}
