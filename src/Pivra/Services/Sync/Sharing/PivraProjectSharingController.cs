using Halix;
using Kivo.Logger;
using Kivo.Sync;
using Programming;
using Programming.Persistence;
using static Pivra.Services.Sync.SynchronisationUtil;

namespace Pivra.Services.Sync;

/// <summary>Gives copies of projects to friends, and takes theirs.</summary>
public sealed class PivraProjectSharingController(PivraProjectsAppStateSynchroniser appState, PivraSharingIgnoreListSynchroniser ignoreList)
{
    private const int Retries = 3;

    private static readonly ILog Logger = LogManager.GetLogger<PivraProjectSharingController>();

    /// <summary>The copy tells nothing of the child: it has neither their id, nor their voice, nor a name that they have typed.</summary>
    /// <param name="onCompleted">Called once, with whether the friends can take it now.</param>
    public void ShareProject(SorelProjectFolder projectFolder, List<string> friendsToAdd, Action<bool>? onCompleted = null)
    {
        try
        {
            var copy = MakeAnonymousCopy(projectFolder);
            appState.OnProgramShared(copy);
            KivoIntegrationHandler.Instance.UploadProjectForSharing(
                copy.FolderPath, TextOf(copy.GetProjectID()), copy.PivraProjectMetaData!.model ?? "", copy.MetaData!.name, friendsToAdd,
                (reply, friends) => OnProjectUploadCompleted(reply, friends, onCompleted));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Logger.Warn($"{projectFolder.FolderPath} can't be shared: {error.Message}");
            onCompleted?.Invoke(false);
        }
    }

    /// <param name="onDownloadCompletedCallback">Called once. A project that couldn't be installed is a failed download.</param>
    public void DownloadSharedProject(ProjectModel projectModel, Action<ProjectDownloadResponse> onDownloadCompletedCallback)
    {
        var progress = LobbyProgress.Begin("Progress/Receiving");
        progress.MoveTo(0.1f);
        KivoIntegrationHandler.Instance.DownloadProject(projectModel.ServerID, TempProjectsFolderPath, reply =>
        {
            var isTaken = reply.Successful && TryTake(projectModel, reply.ProjectPath, progress);
            if (isTaken)
            {
                progress.End();
                SynchronisationController.AutoSynchronise();
            }
            else
            {
                progress.EndWith(reply.Successful ? "Progress/NotUnpacked" : LobbyProgress.Offline);
                Logger.Warn($"Error during download of shared project. ServerID: {projectModel.ServerID}, Author: {projectModel.UserID}");
            }

            onDownloadCompletedCallback(reply with { Successful = isTaken });
        });
    }

    private static SorelProjectFolder MakeAnonymousCopy(SorelProjectFolder project)
    {
        var copy = Duplicate(project, "Shared");
        copy.RemoveUserSoundData();
        copy.RemoveEmptyFolders();

        var record = copy.PivraProjectMetaData!;
        record.isForFriends = true;
        record.Update(PivraProjectMetaData.SameId, OtherPlenkoUserGenericName, newIcon: null, autoUpdateDateTime: true);
        Logger.Debug($"[ShareProject] Sharing duplicated project: id = {record.id}, model = {record.model}, author = {record.author}, icon: {record.icon}");
        if (!ProjectNameUtility.GetDefaultNameList().Contains(copy.MetaData!.name))
        {
            copy.MetaData.name = ProjectNameUtility.GetRandomProjectName();
            copy.SaveText(PersistenceUtil.MetadataJsonFileName, JsonParser.Parser.SerializeToJson(copy.MetaData));
        }

        return copy;
    }

    private static SorelProjectFolder Duplicate(SorelProjectFolder project, string temporaryFolder) =>
        FreePlayUtility.CreateProjectDuplicate(project, updateCreationDate: true, Path.Combine(TempProjectsFolderPath, temporaryFolder), copyThumbnail: false);

    private static void OnProjectUploadCompleted(ProjectUploadResponse response, List<string> friendsToAdd, Action<bool>? onCompleted)
    {
        if (response.ProjectModel is not { } stored)
        {
            Logger.Warn("[OnProjectUploadCompleted] Failed synchronising shared project to back-end.");
            onCompleted?.Invoke(false);
            return;
        }

        Logger.Debug("[OnProjectUploadCompleted] Successfully uploaded shared project to back-end: id = " + stored.ID);
        KivoIntegrationHandler.Instance.UpdatePermissions(stored.ServerID, friendsToAdd, friendsToRemove: null, Retries, onCompleted);
    }

    private bool TryTake(ProjectModel project, string archivePath, LobbyProgress progress)
    {
        Logger.Info($"Project download of shared project successful. ServerID: {project.ServerID}, Author: {project.UserID}, TargetPath: {archivePath}");
        try
        {
            progress.MoveTo(0.7f);
            var incoming = IncomingProject.Unpack(archivePath, id: 0);
            progress.MoveTo(0.8f);
            var copy = new ProjectState(Duplicate(incoming.Folder, "IncomingShared").FolderPath);
            var record = copy.Record;
            record.Update(PivraProjectMetaData.SameId, OtherPlenkoUserGenericName, newIcon: null, autoUpdateDateTime: false);
            copy.NoteOwner();
            progress.MoveTo(0.9f);

            Logger.Debug($"[OnReceivedProject] Syncronizing project to device: id = {record.id}, model = {record.model}, author = {record.author}, icon: {record.icon}");
            copy.MoveInto(incoming.ActivityFolder).GenerateThumbnail();
            ignoreList.AddToIgnoreList(project.ID);
            SynchronisationController.TellOfProjects();
            progress.MoveTo(1);
            return true;
        }
        catch (Exception error)
        {
            Logger.Warn($"The shared project {project.ID} isn't installed: {error.Message}");
            return false;
        }
    }
}
