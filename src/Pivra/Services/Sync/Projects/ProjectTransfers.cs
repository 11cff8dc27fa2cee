using Halix;
using Kivo.Logger;
using Kivo.Sync;
using static Pivra.Services.Sync.SynchronisationUtil;

namespace Pivra.Services.Sync;

/// <summary>Takes single projects to the cloud and back. The child goes on meanwhile, so each answer looks at its project anew.</summary>
internal sealed class ProjectTransfers(PivraProjectsAppStateSynchroniser appState)
{
    private const string TemplateFileName = "Template.json";

    private static readonly ILog Logger = LogManager.GetLogger<PivraProjectSynchroniser>();

    private readonly HashSet<int> underWay = [];

    /// <summary>The ids of the projects whose answer hasn't come yet.</summary>
    public IReadOnlySet<int> UnderWay => underWay;

    /// <summary>Trouble with one project doesn't hold up the others.</summary>
    /// <param name="project">Its id or path, for the log.</param>
    public static void Try(string project, Action work)
    {
        try
        {
            work();
        }
        catch (Exception error)
        {
            Logger.Warn($"The project {project} is left as it is: {error.Message}");
        }
    }

    /// <param name="cloudCopy">The one to replace, if there is one.</param>
    public void SyncProjectToBackend(KivoIntegrationHandler cloud, SorelProjectFolder folder, ProjectModel? cloudCopy)
    {
        if (FreePlayUtility.ValidateUserProject(folder, deleteIfInvalid: false) is not null)
            return;

        folder.DeleteFile(TemplateFileName);
        var sent = new ProjectState(folder.FolderPath);
        var (record, name) = (sent.Record, sent.Folder.MetaData?.name ?? "");
        record.history = sent.History;
        record.Update(PivraProjectMetaData.SameId, string.IsNullOrEmpty(record.author) ? cloud.ProfileService.UserProfile?.UserID : null, newIcon: null, autoUpdateDateTime: false);

        Logger.Debug($"[SyncProjectToBackend] Syncronising project to cloud: id = {record.id}");
        var copy = FreePlayUtility.MakeProjectCopyInFolder(sent.Folder, TempProjectsFolderPath, copyThumbnail: false);
        copy.RemoveUserSoundData();
        copy.RemoveEmptyFolders();

        Logger.Debug($"[SyncProjectToBackend] {(cloudCopy is null ? "Uploading" : "Updating")} project on server: id = {record.id}");
        var onAnswer = Await<ProjectUploadResponse>(record.id, reply => OnProjectUploadCompleted(reply, sent));
        if (cloudCopy is null)
            cloud.UploadProject(copy.FolderPath, TextOf(record.id), record.model ?? "", name, onAnswer);
        else
            cloud.UpdateProject(copy.FolderPath, cloudCopy.ServerID, record.model ?? "", name, onAnswer);
    }

    /// <param name="local">The project on the device as it is now, if it is there.</param>
    public void SyncProjectToDevice(KivoIntegrationHandler cloud, int id, ProjectModel project, ProjectState? local)
    {
        Logger.Debug($"[SyncProjectToDevice] Downloading project to device: id = {project.ID}, userID = {project.UserID}");
        cloud.DownloadProject(project.ServerID, TempProjectsFolderPath, Await<ProjectDownloadResponse>(id, reply =>
        {
            if (reply.Successful && !appState.DeletedProjectIDs.Contains(id))
                OnProjectDownloadCompleted(cloud, IncomingProject.Unpack(reply.ProjectPath, id), project, local);
        }));
    }

    private static void OnProjectUploadCompleted(ProjectUploadResponse reply, ProjectState sent)
    {
        if (reply.ProjectModel is not { } stored || stored.ID != TextOf(sent.Record.id))
        {
            Logger.Warn("[OnProjectUploadCompleted] Failed synchronising project to back-end.");
            return;
        }

        ProjectState.At(sent.Folder.FolderPath)?.NoteInCloud(sent, stored);
        Logger.Debug($"[SyncProjectToBackend] Successfully uploaded project to cloud: id = {stored.ID}, new modification date: {stored.ModificationDate}");
    }

    private static void Show(SorelProjectFolder installed)
    {
        installed.GenerateThumbnail();
        Prefs.SetHasOpenedRecievedActivity(installed.FolderPath, true);
        Prefs.Save();
        SynchronisationController.TellOfProjects();
    }

    private void OnProjectDownloadCompleted(KivoIntegrationHandler cloud, IncomingProject incoming, ProjectModel cloudCopy, ProjectState? before)
    {
        var arrived = new ProjectState(incoming.Folder.FolderPath);
        Logger.Debug($"[OnReceivedProject] Syncronising project to device: id = {arrived.Record.id}, model = {arrived.Record.model}, author = {arrived.Record.author}");
        arrived.NoteInCloud(arrived, cloudCopy);
        if (before is null)
        {
            Show(arrived.MoveInto(incoming.ActivityFolder));
            return;
        }

        var now = ProjectState.At(before.Folder.FolderPath);
        if (now is null || now.Fingerprint != before.Fingerprint || now.Record.modificationDate != before.Record.modificationDate)
            return;

        if (!now.IsDamaged && now.Continues(arrived))
        {
            // It only seemed newer: it came from here, or the other device's child has only looked.
            var isSame = arrived.Continues(now);
            now.NoteInCloud(isSame ? now : arrived, cloudCopy);
            if (!isSame)
                SyncProjectToBackend(cloud, now.Folder, cloudCopy);
        }
        else if (!now.IsOpen)
        {
            Replace(cloud, now, arrived, incoming.ActivityFolder);
        }
    }

    private void Replace(KivoIntegrationHandler cloud, ProjectState local, ProjectState arrived, string activityFolder)
    {
        if (local.IsDamaged)
        {
            local.MendWith(arrived);
            Show(local.Folder);
        }
        else if (!local.HasWorkBeside(arrived))
        {
            local.ReplaceWith(arrived);
            Show(local.Folder);
        }
        else
        {
            // Moved and not copied: trouble on the way must not leave one more copy after each run.
            var own = ProjectMaker.GiveNewId(local.Folder);
            Show(arrived.MoveInto(activityFolder));
            SyncProjectToBackend(cloud, own, cloudCopy: null);
        }
    }

    private Action<T> Await<T>(int id, Action<T> onAnswer)
    {
        underWay.Add(id);
        return reply =>
        {
            underWay.Remove(id);
            Try(TextOf(id), () => onAnswer(reply));
        };
    }
}
