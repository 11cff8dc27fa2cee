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
    private HashSet<int> moving = [];

    /// <summary>The ids of the projects whose answer hasn't come yet.</summary>
    public IReadOnlySet<int> UnderWay => underWay;

    /// <summary>The ids of the cloud's projects, when they were last listed.</summary>
    public HashSet<int> Listed { get; set; } = [];

    /// <summary>Call it before the cloud is asked for its list.</summary>
    /// <returns>The ids of the projects that are on their way now, and of each that sets out later. Of those the list may tell what was before.</returns>
    public HashSet<int> MovingFromNow() => moving = [.. underWay];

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
        (record.history, record.work) = (sent.History, sent.Work);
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
    public void SyncProjectToDevice(KivoIntegrationHandler cloud, int id, ProjectModel project, ProjectState? local) => Download(cloud, id, project, (arrived, activityFolder) =>
    {
        if (arrived.Record.isForFriends)
            appState.OnProgramShared(arrived.Folder);
        else if (!appState.DeletedProjectIDs.Contains(id))
            OnProjectDownloadCompleted(cloud, arrived, activityFolder, project, local);
    });

    /// <summary>For a deleted project. Work that the deletion didn't know comes down as another one, before a later run deletes this copy.</summary>
    public void DeleteFromCloud(KivoIntegrationHandler cloud, int id, ProjectModel project)
    {
        if (appState.IsDeletedCopy(project))
        {
            Delete(cloud, project);
            return;
        }

        Download(cloud, id, project, (arrived, activityFolder) =>
        {
            if (appState.IsDeleted(arrived))
            {
                Delete(cloud, project);
            }
            else if (!underWay.Contains(Offshoot.IdOf(arrived)))
            {
                if (Offshoot.Move(arrived, activityFolder) is { } offshoot)
                    ShowAndSend(cloud, offshoot);
                appState.OnProgramDeleted(id, arrived);
            }
        });
    }

    public static void OnProjectDeleteCompleted(bool isDeleted)
    {
        if (isDeleted)
            Logger.Debug("[SyncProjectToBackend] Successfully deleted project on server");
        else
            Logger.Warn("[OnProjectDeleteCompleted] Failed to delete project on server.");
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

    private static void Delete(KivoIntegrationHandler cloud, ProjectModel project)
    {
        Logger.Debug("Deleting project from server: " + project.ID);
        cloud.DeleteProject(project.ServerID, OnProjectDeleteCompleted);
    }

    private static void Show(SorelProjectFolder installed)
    {
        installed.GenerateThumbnail();
        Prefs.SetHasOpenedRecievedActivity(installed.FolderPath, true);
        Prefs.Save();
        SynchronisationController.TellOfProjects();
    }

    private void Download(KivoIntegrationHandler cloud, int id, ProjectModel project, Action<ProjectState, string> onArrived)
    {
        Logger.Debug($"[SyncProjectToDevice] Downloading project to device: id = {project.ID}, userID = {project.UserID}");
        cloud.DownloadProject(project.ServerID, TempProjectsFolderPath, Await<ProjectDownloadResponse>(id, reply =>
        {
            if (!reply.Successful)
                return;

            var incoming = IncomingProject.Unpack(reply.ProjectPath, id);
            var arrived = new ProjectState(incoming.Folder.FolderPath);
            Logger.Debug($"[OnReceivedProject] Syncronising project to device: id = {arrived.Record.id}, model = {arrived.Record.model}, author = {arrived.Record.author}");
            arrived.NoteInCloud(arrived, project);
            onArrived(arrived, incoming.ActivityFolder);
        }));
    }

    private void OnProjectDownloadCompleted(KivoIntegrationHandler cloud, ProjectState arrived, string activityFolder, ProjectModel cloudCopy, ProjectState? before)
    {
        if (before is null)
        {
            Show(arrived.MoveInto(activityFolder));
            return;
        }

        var now = ProjectState.At(before.Folder.FolderPath);
        if (now is null || now.Fingerprint != before.Fingerprint || now.Record.modificationDate != before.Record.modificationDate)
            return;

        // It may only seem newer: it came from here, or the other device's child has only looked.
        if (!now.IsDamaged && now.Work == arrived.Work)
        {
            now.NoteInCloud(now, cloudCopy);
        }
        else if (!now.IsDamaged && now.GoesOnFrom(arrived))
        {
            now.NoteInCloud(arrived, cloudCopy);
            SyncProjectToBackend(cloud, now.Folder, cloudCopy);
        }
        else if (!now.IsDamaged && HasLeft(arrived, activityFolder, now))
        {
            if (Offshoot.Move(arrived, activityFolder, successor: now) is { } offshoot)
                ShowAndSend(cloud, offshoot);
            now.NoteInCloud(arrived, cloudCopy);
            SyncProjectToBackend(cloud, now.Folder, cloudCopy);
        }
        else if (!now.IsOpen)
        {
            Replace(cloud, now, arrived, activityFolder);
        }
    }

    /// <summary>Whether that work goes on as another project already, and only an upload that was late has brought it back under its old id.</summary>
    private bool HasLeft(ProjectState work, string activityFolder, ProjectState successor)
    {
        return successor.HasWorkBeside(work) && IsTaken(Offshoot.IdOf(work, successor)) && !IsTaken(Offshoot.IdOf(successor, work));

        bool IsTaken(int id) => Listed.Contains(id) || Directory.Exists(Path.Combine(activityFolder, TextOf(id)));
    }

    private void Replace(KivoIntegrationHandler cloud, ProjectState local, ProjectState arrived, string activityFolder)
    {
        if (local.IsDamaged)
        {
            local.MendWith(arrived);
            Show(local.Folder);
        }
        else if (local.HasWorkBeside(arrived) && Offshoot.Move(local, FreePlayUtility.GetDestinationFolder(local.Folder.FolderPath), successor: arrived) is { } offshoot)
        {
            Show(arrived.MoveInto(activityFolder));
            ShowAndSend(cloud, offshoot);
        }
        else
        {
            local.ReplaceWith(arrived);
            Show(local.Folder);
        }
    }

    /// <summary>If another device was faster, the next run compares the two.</summary>
    private void ShowAndSend(KivoIntegrationHandler cloud, SorelProjectFolder offshoot)
    {
        Show(offshoot);
        if (!Listed.Contains(offshoot.GetProjectID()))
            SyncProjectToBackend(cloud, offshoot, cloudCopy: null);
    }

    private Action<T> Await<T>(int id, Action<T> onAnswer)
    {
        underWay.Add(id);
        moving.Add(id);
        return reply =>
        {
            underWay.Remove(id);
            Try(TextOf(id), () => onAnswer(reply));
        };
    }
}
