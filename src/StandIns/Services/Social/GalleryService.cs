/*
 * Builds albums in steps and shows the finished ones. Create stores an empty album and returns its
 * id; the owner then sends title, description, tags and image in further calls, which OnChange
 * routes to the right album, and "finish" makes it visible. List, the single album and its picture
 * read finished albums only, so their code may rely on a picture being there. The tag search is
 * separate and answers from a fixed list.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using Engine.Drawing;
using Engine.Web;
using StandIns.Services.Accounts;
using StandIns.Services.Core;
using StandIns.Services.Server;

namespace StandIns.Services.Social;

/// <summary>Albums of one picture. One that is finished counts as approved, and all may see it.</summary>
internal sealed class GalleryService(ServiceServer server)
{
    private const string Api = Hosts.Gallery + "api/v1/albums";
    /// <summary>
    /// Serves the album list, and the tag search when its request names no size.
    /// </summary>
    private const int PageSize = 10;

    private static readonly string[] Tags = ["Robots", "Animals", "Vehicles"];

    public void Serve()
    {
        server.On("POST", Api, Create);
        // The new text replaces the old one, and a body without Text sets the title to null.
        OnChange("title", (album, request) => album.Title = request.Json<Words>().Text);
        OnChange("description", (album, request) => album.Description = request.Json<Words>().Text);
        // Tags add up over several calls, while title, description and image are replaced.
        OnChange("catalog-tag", (album, request) => album.CatalogTags.Add(request.Json<Words>().Tag ?? throw new Refusal(400, "The tag is missing.")));
        OnChange("image", (album, request) => album.Picture = Picture.Of(request.File("file")));
        // An album without a picture is refused before the flag is set. Told and the picture route
        // use Picture without a null check and depend on this; no step sets Picture back to null.
        OnChange("finish", (album, _) => album.IsFinished = album.Picture is null ? throw new Refusal(409, "no_picture") : true);
        server.On("GET", Api, List);
        server.On("GET", Api + "/{id}", request => Answers.Json(Finished(request).Told()));
        server.On("GET", Api + "/{id}/picture", request => new WebAnswer(200, Finished(request).Picture!.File));
        server.On("POST", Hosts.Search + "api/v3/tag/_search", SearchTags);
    }

    private static WebAnswer SearchTags(ServiceRequest request)
    {
        if (request.Header("x-api-key") != ConfigurationService.SearchKey)
            throw new Refusal(403, "wrong_key");

        // The id is made from the tag's place, so "Robots" at index 0 ends in 000000000001.
        // Reordering Tags would give the titles other ids.
        var hits = Tags.Select((title, index) => new { _source = new { invariantId = $"6f0c1c5e-0000-4000-8000-{index + 1:D12}", title } });
        return Answers.Json(new { hits = new { hits = hits.Take((int?)request.Json<JsonObject>()["size"] ?? PageSize) } });
    }

    /// <summary>
    /// A missing date is null and sets no limit, but one in another format is refused with 400 and
    /// not ignored.
    /// </summary>
    private static DateTime? DateOf(ServiceRequest request, string name) => request.Query[name] switch
    {
        null => null,
        var text when DateTime.TryParseExact(text, "yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture, DateTimeStyles.None, out var date) => date,
        _ => throw new Refusal(400, $"The parameter {name} is no date."),
    };

    private WebAnswer Create(ServiceRequest request)
    {
        var album = new Album(Guid.NewGuid().ToString(), server.UserWithCsrfToken(request), request.Json<Origin>(), server.UtcNow);
        server.State.Change<Albums>(all => all.Add(album));
        return Answers.Json(album.Id);
    }

    /// <summary>
    /// Binds one building step. The album must have the id from the path and belong to the caller;
    /// another user's album gets the same 404 as an unknown one.
    /// </summary>
    private void OnChange(string step, Action<Album, ServiceRequest> change) => server.On("POST", Api + "/{id}/" + step, request =>
    {
        var user = server.UserOf(request).Id;
        server.State.Change<Albums>(all => change(all.Find(album => album.Id == request.Step("id") && album.Owner.Id == user) ?? throw new Refusal(404, "no_such_album"), request));
        return new WebAnswer(204);
    });

    /// <summary>
    /// An unfinished album counts as not found, even for its owner.
    /// </summary>
    private Album Finished(ServiceRequest request) =>
        server.State.Read<Albums>().Find(album => album.Id == request.Step("id") && album.IsFinished) ?? throw new Refusal(404, "no_such_album");

    private WebAnswer List(ServiceRequest request)
    {
        var (tag, from, to) = (request.Query["request.catalogTags"], DateOf(request, "request.dateFrom"), DateOf(request, "request.dateTo"));
        // Comparing with a null date gives false, so the negated test lets the album pass when a
        // limit is missing. Both limits are inclusive: an album created exactly at "from" is
        // listed.
        var found = server.State.Read<Albums>().FindAll(album =>
            album.IsFinished && (tag is null || album.CatalogTags.Contains(tag)) && !(album.Created < from || album.Created > to));

        // The count is taken after filtering, so the page numbers fit what was found and not all
        // albums.
        var page = new ListPage(request, found.Count, PageSize);
        return Answers.Json(new
        {
            Items = page.Of(found).Select(album => album.Told()),
            Total = found.Count,
            Page = page.Number,
            PageSize,
            TotalPages = page.Count,
            NextPage = page.Next,
            PreviousPage = page.Previous,
        });
    }

    /// <summary>
    /// One body for three steps: title and description read Text, the tag step reads Tag.
    /// </summary>
    private sealed record Words(string? Text, string? Tag);

    private sealed record Picture(byte[] File, int Width, int Height)
    {
        /// <summary>
        /// Decoding proves that the file is a picture and gives its size; what is kept and later
        /// sent out is the file as it came.
        /// </summary>
        public static Picture Of(byte[] file) => PixelTexture.Decode(file) is { } picture ? new(file, picture.Width, picture.Height) : throw new Refusal(415, "no_picture");
    }

    private sealed record Album(string Id, Account Owner, Origin Origin, DateTime Created)
    {
        public string? Title { get; set; }

        public string? Description { get; set; }

        public List<string> CatalogTags { get; init; } = [];

        public Picture? Picture { get; set; }

        public bool IsFinished { get; set; }

        /// <summary>
        /// Call it for finished albums only, as it reads the picture's size. The image goes by the
        /// album's own id, since there is just one.
        /// </summary>
        public object Told() => new
        {
            Id,
            Created,
            UserId = Owner.Id,
            DisplayName = Owner.Name,
            Title,
            Description,
            Origin.Culture,
            Origin.Experiences,
            Origin.SystemTags,
            CatalogTags,
            Images = new[] { new { ImageId = Id, ImageUrls = new { Original = new { Url = $"{Api}/{Id}/picture", Size = new { Picture!.Width, Picture.Height } } } } },
        };
    }

    private sealed class Albums : List<Album>;
}
