/*
 * Turns the promises of the online services into callbacks that receive a response. Reply runs a
 * call through Attempt, which replaces an exception by the given failure value, and then passes
 * the result to the callback. Insist also goes through Attempt, but repeats a call that ended in
 * false. Reply reads Root inside the guarded call, so services that aren't ready count as a
 * failure there, whereas Insist reads the session itself before Attempt and throws to its caller.
 */
using Kivo.Accounts;
using Kivo.Core;
using Kivo.Core.Promises;
using Kivo.Social;
using Kivo.Sync;
using Newtonsoft.Json.Linq;

namespace Pivra;

// The services' promises as callbacks. Each is called exactly once, perhaps before its call returns, and is told of a
// failure by its reply.
public sealed partial class KivoIntegrationHandler
{
    private const string Category = "Kivo Pivra";

    /// <summary>
    /// Applies to the list of projects shared with the user, through IsRecent. The user's own list
    /// isn't cut by age.
    /// </summary>
    private static readonly TimeSpan SharesLast = TimeSpan.FromDays(14);
    private static readonly ProjectUploadResponse FailedUpload = new(null, false);
    private static readonly ProjectModelListResponse FailedList = new(null, false);

    /// <exception cref="Newtonsoft.Json.JsonException">The text is no JSON object.</exception>
    public void PushAppState(string serialisedProgress, string identifier, int numOfRetries)
    {
        // Parsed before Insist starts, so malformed text throws straight to the caller and is
        // neither caught nor retried.
        var state = CustomJSONPrivateSetterModel.Create<JObject>(serialisedProgress);
        Insist(numOfRetries, error => $"Pivra app state upload failed. Identifier: {identifier}, Exception: {error}", async () =>
        {
            // The identifier is lowercased here and in PullAppState alike, so "Robot" and "robot"
            // name the same state. Change both together, or stored states won't be found.
            var isStored = await AppStateService.UpdateState(identifier.ToLowerInvariant(), state);
            // A plain false needs its own warning, because Attempt logs only exceptions. Insist
            // retries after either.
            if (!isStored)
                Logger.Warn("Pivra app state could not be uploaded: " + identifier);
            return isStored;
        });
    }

    public void PullAppState(Action<AppStateDownloadResponse> onAppStateDownloaded, string identifier) => Reply(
        onAppStateDownloaded,
        async () =>
        {
            var state = await Root.session.ForThisUser(() => AppStateService.DownloadState(identifier.ToLowerInvariant()));
            Logger.Info("Pivra app state successfully pulled from backend: " + identifier);
            // A missing state, or one without "content", is a success with an empty text. Null
            // comes only with a failure, so callers can tell "nothing stored" from "couldn't ask".
            return new(state?.Content?["content"]?.ToString() ?? "", true);
        },
        new(null, false),
        $"Pivra app state could not be downloaded. Identifier: {identifier}, Exception: ");

    /// <summary>
    /// An empty list of friends is a success, while a missing answer or missing Items is a failure.
    /// </summary>
    public void GetFriends(Action<FriendModelListResponse> onReceivedFriends) => Reply(
        onReceivedFriends,
        async () => (await Root.session.ForThisUser(FriendsListService.GetFriends))?.Items is { } friends ? new(friends, true) : new(null, false),
        new(null, false));

    public void GetProjectListSharedWithMe(Action<ProjectModelListResponse> onReceivedProjects) =>
        Reply(onReceivedProjects, () => ListOf(PivraService.GetProjectsSharedWithMe, IsRecent), FailedList);

    public void GetMyProjectList(Action<ProjectModelListResponse> onReceivedProjectList) =>
        Reply(onReceivedProjectList, () => ListOf(PivraService.GetMyProjectList, _ => true), FailedList);

    /// <summary>
    /// An empty path from the service means failure, even though nothing was thrown.
    /// </summary>
    public void DownloadProject(string projectModelID, string tempProjectsFolderPath, Action<ProjectDownloadResponse> onDownloadCompleted) => Reply(
        onDownloadCompleted,
        () => Root.session.ForThisUser(() => PivraService.DownloadProject(projectModelID, tempProjectsFolderPath)).Select(path => new ProjectDownloadResponse(path, path.Length > 0)),
        new("", false));

    /// <param name="archivePath">The project's folder.</param>
    public void UploadProject(string archivePath, string applicationProjectID, string modelType, string projectDisplayName, Action<ProjectUploadResponse> onUploadCompleted) => Reply(
        onUploadCompleted,
        () => UploadOf(() => PivraService.UploadFolderAsBSTFile(archivePath, Category, modelType, applicationProjectID, projectDisplayName)),
        FailedUpload,
        "UploadProject exception: ");

    /// <summary>
    /// The friends aren't sent with the upload: their IDs are only handed back beside the reply, so
    /// that the callback can go on to share the project with them.
    /// </summary>
    public void UploadProjectForSharing(
        string archivePath, string applicationProjectID, string modelType, string projectDisplayName, List<string> friendIDs, Action<ProjectUploadResponse, List<string>> onUploadCompleted) =>
        UploadProject(archivePath, applicationProjectID, modelType, projectDisplayName, reply => onUploadCompleted(reply, friendIDs));

    public void UpdateProject(string archivePath, string serverProjectID, string modelType, string projectDisplayName, Action<ProjectUploadResponse> onUpdateCompleted) => Reply(
        onUpdateCompleted,
        () => UploadOf(() => PivraService.UpdateProjectWithFolder(archivePath, Category, modelType, serverProjectID, updateOriginalFileName: false, projectDisplayName)),
        FailedUpload,
        "UpdateProject exception: ");

    /// <param name="onUpdated">Called with the outcome of the last attempt.</param>
    public void UpdatePermissions(
        string serverProjectID, IReadOnlyList<string>? friendsToAdd, IReadOnlyList<string>? friendsToRemove, int numOfRetries, Action<bool>? onUpdated = null) => Insist(
        numOfRetries,
        error => "UpdatePermissions exception: " + error,
        async () =>
        {
            var isUpdated = await PivraService.UpdatePermissions(serverProjectID, friendsToAdd, friendsToRemove);
            Logger.Info("UpdatePermissions completed: " + isUpdated);
            return isUpdated;
        },
        onUpdated);

    public void DeleteProject(string serverProjectID, Action<bool> onDeleteCompleted) =>
        Reply(onDeleteCompleted, () => PivraService.DeleteProject(serverProjectID), false, "Pivra project deletion exception: ");

    /// <summary>
    /// No warning is passed, so a picture that can't be fetched leaves no trace in the log from
    /// here.
    /// </summary>
    public void GetAvatar(string userId, Action<AvatarDownloadResponse> onDownloadCompleted) =>
        Reply(onDownloadCompleted, async () => new(await AvatarService.FetchAvatar(userId, AvatarImageType.BigHead), true), new(null, false));

    /// <summary>What the callback throws goes to the log, and changes nothing of the reply.</summary>
    /// <param name="warning">Logged in front of the failure, if given.</param>
    private static void Reply<T>(Action<T> callback, Func<Promise<T>> call, T failure, string? warning = null) =>
        Attempt(call, failure, warning is null ? null : error => warning + error).Then(callback).Done();

    private static async Promise<T> Attempt<T>(Func<Promise<T>> call, T failure, Func<Exception, string>? warning)
    {
        try
        {
            // The await has to stay inside the try: returning the promise itself would let a later
            // failure slip past the catch. An exception thrown before the promise even exists is
            // caught as well.
            return await call();
        }
        catch (Exception error)
        {
            if (warning is not null)
                Logger.Warn(warning(error));
            return failure;
        }
    }

    /// <summary>It gives up when the user changes: the next one's account must not get what was the last one's.</summary>
    private void Insist(int retries, Func<Exception, string> warning, Func<Promise<bool>> call, Action<bool>? onEnd = null)
    {
        // Taken before the call, to be compared with the number that holds when the answer comes.
        var login = Root.session.LoginNumber;
        Attempt(call, false, warning).Then(hasWorked =>
        {
            // With retries at 2 there are at most three calls, with 2, 1 and 0 left, each
            // following the last without a pause. Only the final one reaches onEnd, so a change of
            // user also ends in onEnd with false.
            if (!hasWorked && retries > 0 && Root.session.LoginNumber == login)
                Insist(retries - 1, warning, call, onEnd);
            else
                onEnd?.Invoke(hasWorked);
        }).Done();
    }

    /// <summary>
    /// A null project is a failed upload, though no exception was thrown.
    /// </summary>
    private Promise<ProjectUploadResponse> UploadOf(Func<Promise<ProjectModel?>> call) =>
        Root.session.ForThisUser(call).Select(project => new ProjectUploadResponse(project, project is not null));

    /// <summary>
    /// Null entries are dropped before isWanted sees them. An empty result is still a success; only
    /// a missing answer or missing data gives FailedList.
    /// </summary>
    private async Promise<ProjectModelListResponse> ListOf(Func<Promise<ProjectsListModel?>> call, Predicate<ProjectModel> isWanted) =>
        (await Root.session.ForThisUser(call))?.data is { } projects ? new(projects.FindAll(project => project is not null && isWanted(project)), true) : FailedList;

    /// <summary>
    /// Compares in seconds since the Unix epoch. If now is 2,000,000,000, fourteen days are
    /// 1,209,600 seconds and the limit is 1,998,790,400: a project updated exactly then is out, one
    /// second later is in.
    /// </summary>
    private bool IsRecent(ProjectModel project) => project.UpdatedAt > (World.Clock.UtcNow - SharesLast - DateTime.UnixEpoch).TotalSeconds;
}
