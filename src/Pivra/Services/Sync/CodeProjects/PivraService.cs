/*
 * Sends projects to the cloud as Base64 archives, fetches them back into files, and manages
 * deletion and sharing. Public methods build a path and a body or query, which Get and Post send
 * with the session's bearer header. ProjectArchive does the packing, and DownloadModel.SaveInto
 * writes what comes back. Single requests turn their failures into null, false or an empty text;
 * the batch methods split their input, run the parts through InBatches, and reject if one part
 * yields null.
 */
using System.Globalization;
using Kivo.Accounts;
using Kivo.Core;
using Kivo.Core.Configuration;
using Kivo.Core.Network;
using Kivo.Core.Promises;
using Kivo.Social;
using Newtonsoft.Json;
using Pivra;

namespace Kivo.Sync;

/// <param name="baseEndpoint">It ends in "/".</param>
public sealed class PivraService(INetworkManager networkManager, ISession session, ConfigurationManager configurationManager, string baseEndpoint) : IPivraService
{
    /// <summary>In characters of Base64.</summary>
    public const int MAX_ARCCHIVE_SIZE = 1048576;

    private const int BatchSize = 10;
    private const int Level = (int)AuthorizationLevel.PlayAccount;

    /// <summary>
    /// Null members vanish from the body. Several requests depend on this: they set a member to
    /// null to say that it isn't part of the request.
    /// </summary>
    private static readonly JsonSerializerSettings WithoutNulls = new() { NullValueHandling = NullValueHandling.Ignore };

    private string Experience => configurationManager.applicationConfiguration.Experience.ToLowerInvariant();

    private Dictionary<string, string> OfExperience => new() { ["experience"] = Experience };

    /// <summary>
    /// The order of the parameters differs from that of the record, and nearly all are strings, so
    /// the compiler won't notice a swap.
    /// </summary>
    public static ProjectUploadInfo GetProjectInfo(string appGeneratedId, string buildName, string filePath, string projectName, string? projectId) =>
        new(filePath, appGeneratedId, buildName, projectName, projectId);

    public static void SaveProject(byte[] data, string path) => SafeFile.Write(path, data);

    public Promise<ProjectsListModel?> GetMyProjectList() => ReadOrNull<ProjectsListModel>(Get("list", OfExperience));

    public Promise<ProjectsListModel?> GetProjectsSharedWithMe() => ReadOrNull<ProjectsListModel>(Get("shared-with-me", OfExperience));

    /// <summary>
    /// Being async matters here: an archive that can't be read or is too large throws while the
    /// body is built, and this turns into a rejection instead of an exception at the caller. It
    /// also lies outside the Or(null) in Upload, which covers only the request.
    /// </summary>
    public async Promise<ProjectModel?> UploadProject(string archivePath, string category, string buildName, string ID, string projectName) => await Upload(new
    {
        originalFileName = Path.GetFileName(archivePath),
        file = TextToSend(archivePath),
        projectName,
        buildName,
        category,
        appGeneratedId = ID,
        experience = Experience,
    });

    /// <summary>
    /// Goes to the same path as a new upload; projectCodeId, in place of appGeneratedId, names the
    /// project to change. With updateOriginalFileName false the file name is null and so left out
    /// of the request.
    /// </summary>
    public async Promise<ProjectModel?> UpdateProject(
        string archivePath, string category, string buildName, string projectCodeId, bool updateOriginalFileName, string projectName) => await Upload(new
    {
        originalFileName = updateOriginalFileName ? Path.GetFileName(archivePath) : null,
        file = TextToSend(archivePath),
        projectName,
        projectCodeId,
        buildName,
        category,
        experience = Experience,
    });

    public Promise<ProjectModel?> UploadFolderAsBSTFile(string folderPath, string category, string buildName, string ID, string projectName) =>
        SendFolder(folderPath, "Upload folder as BST file exception : ", archive => UploadProject(archive, category, buildName, ID, projectName));

    public Promise<ProjectModel?> UpdateProjectWithFolder(
        string folderPath, string category, string buildName, string projectCodeId, bool updateOriginalFileName, string projectName) =>
        SendFolder(folderPath, "Update with folder exception : ", archive => UpdateProject(archive, category, buildName, projectCodeId, updateOriginalFileName, projectName));

    public Promise<bool> DeleteProject(string projectID) =>
        Succeeds(networkManager.HTTPService.Delete(AddressOf(WebAddress.Segment(projectID)), OfExperience, RequestHeaders.Bearer(session), authenticate: true, Level));

    /// <summary>
    /// Saving happens inside the logged work, so an answer without data, an unusable file name or a
    /// failed write gives an empty text just as a failed request does.
    /// </summary>
    public Promise<string> DownloadProject(string projectCodeID, string archiveSavePath) => Logging(
        Get(WebAddress.Segment(projectCodeID) + "/download", OfExperience).Select(answer => Required<DownloadModel>(answer).SaveInto(archiveSavePath)),
        fallback: "");

    /// <summary>
    /// The pattern [_, ..] matches a list with at least one item. Null and empty lists both become
    /// null and drop out of the body, so only real changes are sent.
    /// </summary>
    public Promise<bool> UpdatePermissions(string projectCodeID, IReadOnlyList<string>? friendsToAdd, IReadOnlyList<string>? friendsToRemove) =>
        Succeeds(Post(WebAddress.Segment(projectCodeID) + "/permissions", new
        {
            experience = Experience,
            addFriends = friendsToAdd is [_, ..] ? friendsToAdd : null,
            removeFriends = friendsToRemove is [_, ..] ? friendsToRemove : null,
        }));

    /// <summary>
    /// The first page is asked for without lastKey; later ones pass the nextKey of the page before.
    /// </summary>
    public Promise<FriendShareListModel?> GetSharedWith(string projectCodeID, int numberOfFriends, string? nextPage)
    {
        var query = new Dictionary<string, string>();
        if (!string.IsNullOrEmpty(nextPage))
            query["lastKey"] = nextPage;
        query["size"] = numberOfFriends.ToString(CultureInfo.InvariantCulture);
        return ReadOrNull<FriendShareListModel>(Get(WebAddress.Segment(projectCodeID) + "/shared-with", query));
    }

    public Promise<List<ProjectModel>> BatchUpload(IReadOnlyList<ProjectUploadInfo> projectList) => InBatches(projectList, SaveBatch);

    public Promise<List<string>> BatchDownload(IReadOnlyList<string> projectIds, string savePath) => InBatches(projectIds, batch => DownloadBatch(batch, savePath));

    /// <summary>
    /// The limit applies to the text after all but folders and JSON files have been left out, not
    /// to the archive on disk. Base64 makes 4 characters of 3 bytes, so 1048576 characters carry
    /// 786432 bytes.
    /// </summary>
    private static string TextToSend(string archivePath) =>
        ProjectArchive.PrepareProjectForSending(archivePath) is { Length: <= MAX_ARCCHIVE_SIZE } text ? text : throw new InvalidDataException("File is too large.");

    /// <summary>
    /// Packing runs inside a local async method so that its failures, too, reach Logging and become
    /// null with the given complaint. A failed request is already null by then and isn't logged
    /// here.
    /// </summary>
    private static Promise<ProjectModel?> SendFolder(string folderPath, string complaint, Func<string, Promise<ProjectModel?>> send)
    {
        return Logging(PackAndSend(), fallback: null, complaint);

        async Promise<ProjectModel?> PackAndSend()
        {
            var archive = ProjectArchive.CreateBSTFile(folderPath);
            var sending = send(archive);
            // The temporary archive can go before the answer arrives, because send has read it
            // into the request body by the time it returns its promise. A send that reads the file
            // later would find it gone. An archive that is too large only rejects the promise, so
            // it is deleted as well.
            File.Delete(archive);
            return await sending;
        }
    }

    /// <summary>
    /// Work that fails is logged and replaced by the fallback, so the returned promise isn't
    /// rejected by it.
    /// </summary>
    private static async Promise<T> Logging<T>(Promise<T> work, T fallback, string complaint = "")
    {
        try
        {
            return await work;
        }
        catch (Exception error)
        {
            App.World.Log.Error(complaint + error.Message);
            return fallback;
        }
    }

    /// <summary>
    /// Splits 25 items into batches of 10, 10 and 5. ToList starts them all without waiting for one
    /// another, and the results are joined into one list. A batch reports failure as null, which is
    /// turned back into an exception here, so that a caller can't mistake a partial result for a
    /// complete one.
    /// </summary>
    private static Promise<List<TResult>> InBatches<T, TResult>(IReadOnlyList<T> items, Func<T[], Promise<List<TResult>?>> send) =>
        Promise.All(items.Chunk(BatchSize).Select(send).ToList())
            .Select(batches => batches.SelectMany(batch => batch ?? throw new CoreNetworkException("A batch has failed.")).ToList());

    /// <summary>
    /// Reads the answer's text directly as T, without Envelope, because the list types used with it
    /// have a data member of their own.
    /// </summary>
    private static Promise<T?> ReadOrNull<T>(Promise<HTTPResponse> request)
        where T : class => request.Select<T?>(answer => CustomJSONPrivateSetterModel.Create<T>(answer.Text)).Or(null);

    /// <summary>
    /// Turns an envelope without data into an exception, so that the downloads treat it as a
    /// failure.
    /// </summary>
    private static T Required<T>(HTTPResponse answer)
        where T : class => Envelope<T>.Open(answer) ?? throw new InvalidDataException("The answer holds no data.");

    private static Promise<bool> Succeeds(Promise<HTTPResponse> request) => request.Select(_ => true).Or(false);

    /// <summary>
    /// All archives of the batch are read before anything is sent, so one that is too large rejects
    /// the batch and the request isn't made. A null projectCodeId is left out of the body and marks
    /// a new project.
    /// </summary>
    private async Promise<List<ProjectModel>?> SaveBatch(ProjectUploadInfo[] batch)
    {
        var projects = Array.ConvertAll(batch, info => new
        {
            originalFileName = Path.GetFileName(info.filePath),
            file = TextToSend(info.filePath),
            info.projectName,
            info.appGeneratedId,
            info.buildName,
            projectCodeId = string.IsNullOrEmpty(info.projectId) ? null : info.projectId,
        });
        return (await ReadOrNull<ProjectsListModel>(Post("batch-upload", new { projects, experience = Experience })))?.data;
    }

    /// <summary>
    /// Asks for all the ids in one parameter, for example projects=a,b, and saves the archives one
    /// after another. Any failure, in the request or in saving, makes the whole batch null, which
    /// InBatches turns into a rejection.
    /// </summary>
    private Promise<List<string>?> DownloadBatch(string[] projectIds, string savePath) => Logging(
        Get("batch-download", new(OfExperience) { ["projects"] = string.Join(',', projectIds) }).Select<List<string>?>(answer =>
            Required<List<DownloadModel>>(answer).ConvertAll(download =>
            {
                var path = download.SaveInto(savePath);
                App.World.Log.Log("project : " + path);
                return path;
            })),
        fallback: null);

    /// <summary>
    /// Unlike the lists, a single project arrives inside an envelope, which is opened here. A
    /// failed request and an unreadable answer both give null.
    /// </summary>
    private Promise<ProjectModel?> Upload(object body) => Post("upload", body).Select(Envelope<ProjectModel>.Open).Or(null);

    private Promise<HTTPResponse> Get(string path, Dictionary<string, string> query) =>
        networkManager.HTTPService.Get(AddressOf(path), query, RequestHeaders.Bearer(session), authenticate: true, Level);

    private Promise<HTTPResponse> Post(string path, object body) => networkManager.HTTPService.Post(
        AddressOf(path), JsonConvert.SerializeObject(body, WithoutNulls), headers: RequestHeaders.Bearer(session), authenticate: true, requiredAuthorizationLevel: Level);

    private Uri AddressOf(string path) => WebAddress.Parse(baseEndpoint + path);
}
