using Kivo.Core.Promises;

namespace Kivo.Sync;

/// <summary>Keeps the user's projects in the cloud, and shares them. A failed request resolves with null, false or an empty text.</summary>
public interface IPivraService
{
    Promise<ProjectsListModel?> GetMyProjectList();

    Promise<ProjectsListModel?> GetProjectsSharedWithMe();

    Promise<ProjectModel?> UploadFolderAsBSTFile(string folderPath, string category, string buildName, string ID, string projectName);

    Promise<ProjectModel?> UpdateProjectWithFolder(string folderPath, string category, string buildName, string projectCodeId, bool updateOriginalFileName, string projectName);

    Promise<bool> DeleteProject(string projectID);

    /// <returns>The path of the saved archive.</returns>
    Promise<string> DownloadProject(string projectCodeID, string archiveSavePath);

    Promise<bool> UpdatePermissions(string projectCodeID, IReadOnlyList<string>? friendsToAdd, IReadOnlyList<string>? friendsToRemove);
}
