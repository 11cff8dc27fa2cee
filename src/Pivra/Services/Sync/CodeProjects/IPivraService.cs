using Kivo.Core.Promises;

namespace Kivo.Sync;

/// <summary>Keeps the user's projects in the cloud, and shares them. A failed request resolves with null, false or an empty text.</summary>
public interface IPivraService
{
    Promise<ProjectsListModel?> GetMyProjectList();

    Promise<ProjectsListModel?> GetProjectsSharedWithMe();

    /// <summary>Rejected, and nothing is sent, when the archive can't be read or is too large.</summary>
    Promise<ProjectModel?> UploadProject(string archivePath, string category, string buildName, string ID, string projectName);

    /// <inheritdoc cref="UploadProject"/>
    Promise<ProjectModel?> UpdateProject(string archivePath, string category, string buildName, string projectCodeId, bool updateOriginalFileName, string projectName);

    /// <summary>The folder has been read when the call returns.</summary>
    Promise<ProjectModel?> UploadFolderAsBSTFile(string folderPath, string category, string buildName, string ID, string projectName);

    /// <inheritdoc cref="UploadFolderAsBSTFile"/>
    Promise<ProjectModel?> UpdateProjectWithFolder(string folderPath, string category, string buildName, string projectCodeId, bool updateOriginalFileName, string projectName);

    Promise<bool> DeleteProject(string projectID);

    /// <returns>The path of the saved archive.</returns>
    Promise<string> DownloadProject(string projectCodeID, string archiveSavePath);

    Promise<bool> UpdatePermissions(string projectCodeID, IReadOnlyList<string>? friendsToAdd, IReadOnlyList<string>? friendsToRemove);

    Promise<FriendShareListModel?> GetSharedWith(string projectCodeID, int numberOfFriends, string? nextPage);

    /// <summary>Ten at a time. Rejected when any of those requests fails.</summary>
    Promise<List<ProjectModel>> BatchUpload(IReadOnlyList<ProjectUploadInfo> projectList);

    /// <inheritdoc cref="BatchUpload"/>
    /// <returns>The paths of the saved archives.</returns>
    Promise<List<string>> BatchDownload(IReadOnlyList<string> projectIds, string savePath);
}
