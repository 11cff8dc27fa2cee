/*
 * Talks to the video service over HTTP: it starts, describes, finalizes, lists and deletes videos,
 * and puts a video's bytes at an upload address. An upload begins with InitializeVideoUpload,
 * whose answer carries an Id and an UploadUrl; UploadVideo takes such an address, and the title,
 * description and finalize calls take an id. Calls to the service itself go through Send, which
 * adds the same headers and authorization to each. Calls with a typed answer end in ReadOrNone,
 * which logs an error, while UploadVideo and DeleteVideo end in Reported, which logs it and
 * rejects.
 */
using System.Globalization;
using Kivo.Accounts;
using Kivo.Core.Configuration;
using Kivo.Core.Network;
using Kivo.Core.Promises;
using Kivo.Logger;
using Kivo.Social;
using Newtonsoft.Json;
using Query = System.Collections.Generic.Dictionary<string, string>;

namespace Kivo.Core.VideoService;

public sealed class KivoVideoService(INetworkManager networkManager, ConfigurationManager configurationManager) : IKivoVideoService
{
    private static readonly ILog Logger = LogManager.GetLogger<KivoVideoService>();

    public Promise<VideoInfoResponse?> InitializeVideoUpload(string[] experiences, string[] systemTags, string culture) =>
        Post("Initialize Video Upload", "initialize", new { Experiences = experiences, SystemTags = systemTags, Culture = culture });

    /// <summary>
    /// Both arguments are checked before the file is read, and an empty one comes back as a
    /// rejected promise, so callers handle it where they handle a failed transfer.
    /// </summary>
    public Promise UploadVideo(string? url, string? filePath)
    {
        if (string.IsNullOrEmpty(url))
            return Promise.Rejected(new ArgumentException("You must provide a video upload url"));
        if (string.IsNullOrEmpty(filePath))
            return Promise.Rejected(new ArgumentException("You must provide the file path for the video you want to upload"));

        // This goes past Send, because the target is the complete address given by the caller and
        // the body is raw bytes, not text. The whole file is held in memory while it is sent.
        var upload = networkManager.HTTPService.Put(WebAddress.Parse(url), File.ReadAllBytes(filePath), headers: new() { ["Content-Type"] = "binary/octet-stream" });
        return Reported(upload, prefix: "");
    }

    public Promise<VideoInfoResponse?> SetVideoTitle(string id, string title) => Post("Set Video Title", WebAddress.Segment(id) + "/title", new { Text = title });

    public Promise<VideoInfoResponse?> SetVideoDescription(string id, string description) =>
        Post("Set Video Description", WebAddress.Segment(id) + "/description", new { Text = description });

    /// <summary>
    /// The null body makes Post send an empty text, since this step has nothing to say beyond the
    /// id in the path.
    /// </summary>
    public Promise<VideoInfoResponse?> FinalizeVideoUpload(string id) => Post("Finalize Video Upload", WebAddress.Segment(id) + "/finalize", body: null);

    public Promise<VideoResponse?> GetSpecificVideo(string id) => Get<VideoResponse>("Get specific video", AddressOf(WebAddress.Segment(id)));

    public Promise DeleteVideo(string id) => Reported(Send(HTTPMethod.DELETE, AddressOf(WebAddress.Segment(id))), PrefixOf("Delete Video"));

    /// <summary>
    /// Each filter is sent even when it is empty: an array without items becomes an empty text, not
    /// a missing parameter. The two enums travel as their member names, for example
    /// orderBy=CreatedDate.
    /// </summary>
    public Promise<GetVideosResponse?> GetPublicVideos(
        string[] systemTag, string[] experience, string culture, OrderOption orderBy, OrderDirection orderDirection, int page, int pageSize)
    {
        var query = new Query
        {
            ["systemTab"] = Bracketed(systemTag),
            ["experience"] = Bracketed(experience),
            ["culture"] = culture,
            ["orderBy"] = orderBy.ToString(),
            ["orderDirection"] = orderDirection.ToString(),
        };
        return Get<GetVideosResponse>("Get public videos", AddressOf(""), Paged(query, page, pageSize));
    }

    /// <summary>
    /// The address is used whole, with no base address or query added, so it must already hold its
    /// filters and its page.
    /// </summary>
    public Promise<GetVideosResponse?> GetPublicVideosPage(string pageUrl) => Get<GetVideosResponse>("Get public videos page", WebAddress.Parse(pageUrl));

    public Promise<GetMyVideosResponse?> GetMyVideos(int page, int pageSize) => Get<GetMyVideosResponse>("Get my videos", AddressOf("my"), Paged([], page, pageSize));

    public Promise<GetMyVideosResponse?> GetMyVideosPage(string pageUrl) => Get<GetMyVideosResponse>("Get my videos page", WebAddress.Parse(pageUrl));

    /// <summary>
    /// Wraps each text in angle brackets and joins them without a separator: "a" and "b" give
    /// "&lt;a&gt;&lt;b&gt;", and an empty array gives "".
    /// </summary>
    private static string Bracketed(string[] texts) => string.Concat(texts.Select(text => $"<{text}>"));

    /// <summary>
    /// Works on a copy, so the caller's dictionary stays as it was. The invariant culture keeps the
    /// numbers independent of the device's language.
    /// </summary>
    private static Query Paged(Query query, int page, int pageSize) =>
        new(query) { ["page"] = page.ToString(CultureInfo.InvariantCulture), ["pageSize"] = pageSize.ToString(CultureInfo.InvariantCulture) };

    private static string PrefixOf(string operation) => operation + " exception : ";

    /// <summary>
    /// For requests whose answer nobody reads. The rethrow keeps the promise rejected; without it a
    /// failed upload or deletion would look like a success.
    /// </summary>
    private static async Promise Reported(Promise<HTTPResponse> request, string prefix)
    {
        try
        {
            await request;
        }
        catch (Exception error)
        {
            Logger.Error(prefix + error.Message);
            throw;
        }
    }

    /// <summary>
    /// The error goes to the log after the operation's name, as in "Set Video Title exception :
    /// ...", so a caller learns of a failure only by checking the result for null.
    /// </summary>
    private static Promise<T?> ReadOrNone<T>(string operation, Promise<HTTPResponse> request) =>
        request.Read<T>().OrNone(error => Logger.Error(PrefixOf(operation) + error.Message));

    /// <summary>
    /// The configuration is asked at each call, so a changed endpoint counts from the next request
    /// on. The endpoint must end in "/", since the path is appended directly. An empty path
    /// addresses the collection of videos.
    /// </summary>
    private Uri AddressOf(string path) => WebAddress.Parse(configurationManager.applicationConfiguration.Endpoint("videoservice") + "api/v1/videos/" + path);

    private Promise<T?> Get<T>(string operation, Uri address, Query? query = null) => ReadOrNone<T>(operation, Send(HTTPMethod.GET, address, query));

    /// <summary>
    /// The member names of the anonymous bodies become the JSON keys, so renaming Text or
    /// Experiences in a caller changes what the service receives.
    /// </summary>
    private Promise<VideoInfoResponse?> Post(string operation, string path, object? body) =>
        ReadOrNone<VideoInfoResponse>(operation, Send(HTTPMethod.POST, AddressOf(path), body: body is null ? "" : JsonConvert.SerializeObject(body)));

    private Promise<HTTPResponse> Send(HTTPMethod method, Uri address, Query? query = null, string? body = null) => networkManager.HTTPService.Request(new HTTPRequestConfig(
        method, address, body, headers: RequestHeaders.AcceptOnly(), @params: query, authenticate: true, requiredAuthorizationLevel: (int)AuthorizationLevel.PlayAccount));
}
