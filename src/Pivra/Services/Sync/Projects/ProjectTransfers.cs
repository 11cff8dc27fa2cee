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
    public static void Try(int id, Action work)
    {
        try
        {
            work();
        }
        catch (Exception error)
        {
            Logger.Warn($"The project {id} is left as it is: {error.Message}");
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
        if (string.IsNullOrEmpty(record.author))
            record.Update(PivraProjectMetaData.SameId, cloud.ProfileService.UserProfile?.UserID ?? "", newIcon: null, autoUpdateDateTime: false);

        Logger.Debug($"[SyncProjectToBackend] Syncronising project to cloud: id = {record.id}");
        var copy = FreePlayUtility.MakeProjectCopyInFolder(sent.Folder, TempProjectsFolderPath, copyThumbnail: false);
        copy.RemoveUserSoundData();
        copy.RemoveEmptyFolders();
        sent.NoteSending();

        Logger.Debug($"[SyncProjectToBackend] {(cloudCopy is null ? "Uploading" : "Updating")} project on server: id = {record.id}");
        var onAnswer = Await<ProjectUploadResponse>(record.id, reply => OnProjectUploadCompleted(reply, sent));
        if (cloudCopy is null)
            cloud.UploadProject(copy.FolderPath, TextOf(record.id), record.model ?? "", name, onAnswer);
        else
            cloud.UpdateProject(copy.FolderPath, cloudCopy.ServerID, record.model ?? "", name, onAnswer);
    }

    /// <param name="replaced">The project on the device as it is now, if it is there.</param>
    public void SyncProjectToDevice(KivoIntegrationHandler cloud, int id, ProjectModel project, ProjectState? replaced)
    {
        Logger.Debug($"[SyncProjectToDevice] Downloading project to device: id = {project.ID}, userID = {project.UserID}");
        cloud.DownloadProject(project.ServerID, TempProjectsFolderPath, Await<ProjectDownloadResponse>(id, reply =>
        {
            if (reply.Successful && !appState.DeletedProjectIDs.Contains(id))
                Install(IncomingProject.Unpack(reply.ProjectPath, id), DateOf(project.ModificationDate), replaced);
        }));
    }

    private static void OnProjectUploadCompleted(ProjectUploadResponse reply, ProjectState sent)
    {
        if (reply.ProjectModel is not { } stored || stored.ID != TextOf(sent.Record.id))
        {
            Logger.Warn("[OnProjectUploadCompleted] Failed synchronising project to back-end.");
            return;
        }

        ProjectState.At(sent.Folder.FolderPath)?.NoteInCloud(sent, DateOf(stored.ModificationDate));
        Logger.Debug($"[SyncProjectToBackend] Successfully uploaded project to cloud: id = {stored.ID}, new modification date: {stored.ModificationDate}");
    }

    private static void Install(IncomingProject incoming, DateTime date, ProjectState? replaced)
    {
        var arrived = new ProjectState(incoming.Folder.FolderPath);
        Logger.Debug($"[OnReceivedProject] Syncronising project to device: id = {arrived.Record.id}, model = {arrived.Record.model}, author = {arrived.Record.author}");
        arrived.NoteInCloud(arrived, date);
        if ((replaced is null ? arrived.MoveInto(incoming.ActivityFolder) : Replace(replaced, arrived, date)) is not { } installed)
            return;

        installed.GenerateThumbnail();
        Prefs.SetHasOpenedRecievedActivity(installed.FolderPath, true);
        Prefs.Save();
    }

    /// <returns>None when the project on the device stays.</returns>
    private static SorelProjectFolder? Replace(ProjectState before, ProjectState arrived, DateTime date)
    {
        var now = ProjectState.At(before.Folder.FolderPath);
        if (now is not { IsOpen: false } || now.Fingerprint != before.Fingerprint || now.Record.modificationDate != before.Record.modificationDate)
            return null;

        if (now.IsDamaged)
        {
            now.MendWith(arrived);
            return now.Folder;
        }

        // It only seemed newer: it is an upload from here whose answer was lost.
        if (now.Mark?.Knows(arrived.Fingerprint) == true)
        {
            now.NoteInCloud(arrived, date);
            return null;
        }

        now.ReplaceWith(arrived);
        return now.Folder;
    }

    private Action<T> Await<T>(int id, Action<T> onAnswer)
    {
        underWay.Add(id);
        return reply =>
        {
            underWay.Remove(id);
            Try(id, () => onAnswer(reply));
        };
    }
}
