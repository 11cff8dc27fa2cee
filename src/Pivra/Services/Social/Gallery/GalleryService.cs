/*
 * Reads albums from the gallery service and uploads pictures to it. An upload is a chain of
 * requests: create the album, set its title, tag and description, send the image, then finish it.
 * Each later step needs the id that the first one returned. Reading methods log a failure and
 * resolve with null.
 */
using System.Globalization;
using Kivo.Accounts;
using Kivo.Core;
using Kivo.Core.Configuration;
using Kivo.Core.Localization;
using Kivo.Core.Network;
using Kivo.Core.Promises;
using Kivo.Gallery.Models;
using Kivo.Logger;
using Kivo.Social;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Kivo.Gallery;

public sealed class GalleryService(INetworkManager networkManager, ISession session, ConfigurationManager configurationManager) : IGalleryService
{
    private static readonly ILog Logger = LogManager.GetLogger<GalleryService>();

    private IHTTPService Http => networkManager.HTTPService;

    private ApplicationConfiguration Configuration => configurationManager.applicationConfiguration;

    public void UploadPicture(string albumName, string? albumTag, string? albumDescription, byte[] imageBytes, Action<bool>? onCompleteCallback)
    {
        // A failure while creating or filling the album leaves null here, and Finish then answers
        // false without sending anything.
        var filled = FillAlbum(CreateAlbum(), albumName, albumTag, albumDescription, imageBytes).OrNone(error =>
        {
            if (onCompleteCallback is not null)
                Logger.Info("Exception triggered : " + error);
        });
        // Or(false) also catches a failure of the finishing request, so the callback hears false
        // instead of nothing.
        Finish(filled).Or(false).Then(isFinished => onCompleteCallback?.Invoke(isFinished)).Done();
    }

    public Promise<PictureModel?> GetPictures(string tag, DateTime from, DateTime to) => GetPage(AlbumsAddress(), new()
    {
        ["request.catalogTags"] = tag,
        ["request.dateFrom"] = Written(from),
        ["request.dateTo"] = Written(to),
        ["request.statuses"] = "Approved",
    });

    /// <summary>
    /// The url is complete with its own query, so none is added.
    /// </summary>
    public Promise<PictureModel?> GetPicturesNextUrl(string url) => GetPage(WebAddress.Parse(url), query: null);

    /// <summary>
    /// An answer with a status other than 200 gives an empty list; null means that the request or
    /// the reading failed.
    /// </summary>
    public Promise<List<AlbumModel>?> GetAlbumList() => Http.Get(AlbumsAddress(), headers: RequestHeaders.JsonWithCsrfToken(session))
        .Select(answer => answer.Status == 200 ? AlbumReader.ReadList(answer.Read<JObject>()) : [])
        .OrNone(error => Logger.Error("GetAlbumList exception : " + error.Message));

    /// <summary>
    /// Here null covers both a status other than 200 and a failure.
    /// </summary>
    public Promise<AlbumModel?> GetAlbum(string id, bool includePreModerated) => Http.Get(AlbumsAddress("/" + WebAddress.Segment(id)), headers: RequestHeaders.JsonWithCsrfToken(session))
        .Select(answer => answer.Status == 200 ? AlbumReader.Read(answer.Read<JObject>()) : null)
        .OrNone(error => Logger.Error(error.Message));

    /// <summary>
    /// The invariant culture keeps digits, colons and calendar the same on every device. The text
    /// names no time zone, so times go out just as the caller gave them.
    /// </summary>
    private static string Written(DateTime date) => date.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);

    private Uri AlbumsAddress(string rest = "") => WebAddress.Parse(Configuration.Endpoint("galleryservice") + "api/v1/albums" + rest);

    /// <summary>
    /// For album 12 and the step "title" the path ends in /12/title.
    /// </summary>
    private Uri AddressOf(CreateAlbumModel album, string step) => AlbumsAddress($"/{WebAddress.Segment(album.AlbumId ?? "")}/{step}");

    private Promise<PictureModel?> GetPage(Uri address, Dictionary<string, string>? query) =>
        Http.Get(address, query, RequestHeaders.JsonWithCsrfToken(session), authenticate: true).Read<PictureModel>().OrNone(error => Logger.Info(error.ToString()));

    /// <summary>
    /// The answer's text is the new album's id as a JSON string, so the quotes must go before it
    /// can be part of an address: "12" in quotes becomes a bare 12.
    /// </summary>
    private Promise<CreateAlbumModel> CreateAlbum() => Post(AlbumsAddress(), new
    {
        Culture = LocalizationManager.Instance!.CurrentLocale.SiteCoreLocale,
        Experiences = new[] { Configuration.Experience },
        SystemTags = new[] { Configuration.Name },
        ContextUrl = "",
    }).Select(answer => new CreateAlbumModel(answer.Text.Replace("\"", "")));

    /// <summary>
    /// Takes the promise instead of the album, so that a failed creation comes out of the same
    /// place as a failed step. The steps run one after another, and the first failure skips the
    /// rest. Each property of the album is set only once the service has accepted it.
    /// </summary>
    private async Promise<CreateAlbumModel> FillAlbum(Promise<CreateAlbumModel> creation, string name, string? tag, string? description, byte[] image)
    {
        var album = await creation;
        await Post(AddressOf(album, "title"), new { Text = name });
        album.AlbumName = name;

        if (!string.IsNullOrEmpty(tag))
        {
            var body = new { Tag = tag };
            Logger.Info(JsonConvert.SerializeObject(body));
            // This step alone uses the bearer headers; the other JSON steps take Post's default.
            await Post(AddressOf(album, "catalog-tag"), body, RequestHeaders.JsonWithBearer(session));
            album.AlbumTag = tag;
        }

        if (!string.IsNullOrEmpty(description))
        {
            await Post(AddressOf(album, "description"), new { Text = description });
            album.AlbumDescription = description;
        }

        var form = new WebForm();
        form.AddBinaryData("file", image);
        // Copied, so that the new content type stays out of the dictionary that RequestHeaders
        // returned. The body is a form, and must not be announced as JSON.
        var headers = new Dictionary<string, string>(RequestHeaders.JsonWithCsrfToken(session)) { ["Content-Type"] = form.ContentType };
        await Http.Post(AddressOf(album, "image"), data: null, form, headers: headers, authenticate: true, requiredAuthorizationLevel: (int)AuthorizationLevel.PlayAccount);
        return album;
    }

    /// <summary>
    /// An empty object is sent because the step needs no data; any answer that doesn't reject
    /// counts as finished.
    /// </summary>
    private async Promise<bool> Finish(Promise<CreateAlbumModel?> filled) =>
        await filled is { } album && await Post(AddressOf(album, "finish"), new { }).Select(_ => true);

    private Promise<HTTPResponse> Post(Uri address, object body, Dictionary<string, string>? headers = null) => Http.Post(
        address,
        JsonConvert.SerializeObject(body),
        headers: headers ?? RequestHeaders.JsonWithCsrfToken(session),
        authenticate: true,
        requiredAuthorizationLevel: (int)AuthorizationLevel.PlayAccount);
}
