/*
 * Takes in videos and shows them once they are final. Initialize stores an empty video and returns
 * an upload address; the file goes there, the owner adds title and description, and "finalize"
 * closes the upload and opens the video to others. Changes by the owner run through OnChange,
 * which finds the video and checks whose it is. The lists narrow down in turn: Visible picks what
 * the caller may see, Public filters and orders that, and Page cuts out a part.
 */
using Engine.Web;
using StandIns.Services.Accounts;
using StandIns.Services.Server;

namespace StandIns.Services.Social;

/// <summary>The users' own videos. One that is finalised counts as approved, and all may see it.</summary>
internal sealed class UserVideoService(ServiceServer server)
{
    private const string Api = Hosts.Videos + "api/v1/videos/";
    private const string Uploads = Hosts.Videos + "uploads/";
    private const string Files = Hosts.Videos + "files/";

    /// <summary>
    /// Makes a new exception at each use, so that no thrown one is shared between requests.
    /// </summary>
    private static Refusal NoSuchVideo => new(404, "no_such_video");

    public void Serve()
    {
        server.On("POST", Api + "initialize", Initialize);
        server.On("PUT", Uploads + "{key}", Upload);
        OnChange("POST", "/title", (_, video, request) => video.Title = request.Json<Words>().Text);
        OnChange("POST", "/description", (_, video, request) => video.Description = request.Json<Words>().Text);
        // Refused while there is no file, and the throw comes before the flag is set. The file
        // route can therefore count on a final video having its file.
        OnChange("POST", "/finalize", (_, video, _) => video.IsFinal = video.File is null ? throw new Refusal(409, "no_file") : true);
        // The owner may delete a video before or after it is final.
        OnChange("DELETE", "", (all, video, _) => all.Remove(video));
        server.On("GET", Api, request => Page(request, Public(request)));
        // Shows the caller's unfinished videos too, unlike the public list.
        server.On("GET", Api + "my", request => Page(request, Visible(request, ofOthers: false)));
        server.On("GET", Api + "{id}", request => Answers.Json(Visible(request, ofOthers: true).Find(video => video.Id == request.Step("id"))?.Told() ?? throw NoSuchVideo));
        // A video that is not yet final gives 404 here, even if its file has arrived.
        server.On("GET", Files + "{id}", request =>
            new WebAnswer(200, server.State.Read<UserVideos>().Find(video => video.Id == request.Step("id") && video.IsFinal)?.File ?? throw NoSuchVideo));
    }

    private static WebAnswer Page(ServiceRequest request, List<Video> videos)
    {
        var page = new ListPage(request, videos.Count, request.Number("pageSize"));
        return Answers.Json(new { videos = page.Of(videos).Select(video => video.Told()), nextPageUrl = page.Next });
    }

    /// <param name="wanted">Such as "&lt;a&gt;&lt;b&gt;".</param>
    private static bool HasAll(string[]? words, string wanted) => wanted.Split(['<', '>'], StringSplitOptions.RemoveEmptyEntries).All((words ?? []).Contains);

    private WebAnswer Initialize(ServiceRequest request)
    {
        // The two ids have different uses: the first names the video in answers, the second is the
        // upload key, which is told only in the upload address below.
        var video = new Video(Guid.NewGuid().ToString(), Guid.NewGuid().ToString(), server.UserOf(request), request.Json<Origin>(), server.UtcNow);
        server.State.Change<UserVideos>(all => all.Add(video));
        return Answers.Json(new { id = video.Id, uploadUrl = Uploads + video.UploadKey });
    }

    /// <summary>Whoever knows the address may send the file.</summary>
    private WebAnswer Upload(ServiceRequest request)
    {
        // The file may be sent again until the video is final, and the last one counts. After that
        // the key no longer finds it and gives 404.
        server.State.Change<UserVideos>(all => (all.Find(video => video.UploadKey == request.Step("key") && !video.IsFinal) ?? throw NoSuchVideo).File = request.Call.Body);
        return new WebAnswer(200);
    }

    /// <summary>
    /// The step is put straight after "{id}", so it brings its own slash, and the empty one for
    /// DELETE means the video itself.
    /// </summary>
    private void OnChange(string verb, string step, Action<UserVideos, Video, ServiceRequest> change) => server.On(verb, Api + "{id}" + step, request =>
    {
        var (user, id) = (server.UserOf(request).Id, request.Step("id"));
        // Another user's video gets the same 404 as one that does not exist.
        server.State.Change<UserVideos>(all => change(all, all.Find(video => video.Id == id && video.Owner.Id == user) ?? throw NoSuchVideo, request));
        return Answers.Json(new { id });
    });

    private List<Video> Visible(ServiceRequest request, bool ofOthers)
    {
        var user = server.UserOf(request).Id;
        // Own videos pass in whatever state; those of others must be asked for and be final.
        return server.State.Read<UserVideos>().FindAll(video => video.Owner.Id == user || (ofOthers && video.IsFinal));
    }

    /// <summary>Nothing ranks them here, so the order is always that of their dates.</summary>
    private List<Video> Public(ServiceRequest request)
    {
        // The final test is needed although Visible ran before, since that lets the caller's own
        // unfinished videos through. A wanted "<a><b>" asks for both words; a video with "a" alone
        // fails, while one with further words passes.
        var found = Visible(request, ofOthers: true).FindAll(video =>
            video.IsFinal
            && video.Origin.Culture == request.Parameter("culture")
            && HasAll(video.Origin.SystemTags, request.Parameter("systemTab"))
            && HasAll(video.Origin.Experiences, request.Parameter("experience")));
        // Videos are stored in the order they were begun, so reversing puts the newest first.
        // FindAll has made a new list, so the stored order stays as it is. Another direction, or a
        // misspelt one, leaves the oldest first.
        if (request.Parameter("orderDirection") == "Descending")
            found.Reverse();
        return found;
    }

    private sealed record Words(string? Text);

    private sealed record Video(string Id, string UploadKey, Account Owner, Origin Origin, DateTime Created)
    {
        public string? Title { get; set; }

        public string? Description { get; set; }

        public byte[]? File { get; set; }

        public bool IsFinal { get; set; }

        /// <summary>
        /// The clip's address is told only for a final video, as the file route would refuse it
        /// earlier.
        /// </summary>
        public object Told() => new
        {
            VideoId = Id,
            UserId = Owner.Id,
            DisplayName = Owner.Name,
            VideoStatus = IsFinal ? "Approved" : "Initialized",
            VideoClips = IsFinal ? new[] { new { VideoUrls = new[] { new { VideoUrl = Files + Id, VideoQuality = "Original" } } } } : [],
            Title,
            Description,
            Origin.Culture,
            Origin.Experiences,
            Created,
        };
    }

    private sealed class UserVideos : List<Video>;
}
