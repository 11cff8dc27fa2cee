/*
 * Turns the gallery service's album JSON into AlbumModel objects. ReadList passes each element of
 * a page's Items to Read, which uses the smaller readers for pictures and files. Missing texts
 * become null and missing lists empty, but the creation date is required.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Kivo.Gallery;

internal static class AlbumReader
{
    public static List<AlbumModel> ReadList(JObject page) => [.. Elements(page, "Items").Select(Read)];

    /// <summary>
    /// Without Created, the empty text makes DateTime.Parse throw, and one such album fails the
    /// whole ReadList. RoundtripKind keeps a time whose text ends in Z as UTC instead of turning it
    /// into local time.
    /// </summary>
    public static AlbumModel Read(JToken album) => new((string?)album["Id"])
    {
        Title = (string?)album["Title"],
        DisplayName = (string?)album["DisplayName"],
        CreationData = DateTime.Parse((string?)album["Created"] ?? "", CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind),
        Culture = (string?)album["Culture"],
        Tags = Texts(album, "Tags"),
        SystemTags = Texts(album, "SystemTags"),
        CatalogTags = Texts(album, "CatalogTags"),
        Experiences = Texts(album, "Experiences"),
        Images = [.. Elements(album, "Images").Select(ReadImage)],
        Contents = [.. Elements(album, "Contents").Select(ReadContent)],
    };

    /// <summary>
    /// ImageUrls is an object with one property per size, not an array. A size whose value is null
    /// is left out, so Small with data and Large with null give one entry.
    /// </summary>
    private static AlbumImageModel ReadImage(JToken image) => new((string?)image["ImageId"])
    {
        Description = (string?)image["Description"],
        Urls = [.. (image["ImageUrls"] as JObject ?? []).Properties().Where(size => size.Value is JObject).Select(ReadSize)],
    };

    /// <summary>
    /// The property's name becomes the size's name. Only an absent number turns into -1; a 0 from
    /// the service stays 0.
    /// </summary>
    private static ImageInfo ReadSize(JProperty size) =>
        new(size.Name, (int?)size.Value.SelectToken("Size.Width") ?? -1, (int?)size.Value.SelectToken("Size.Height") ?? -1, (string?)size.Value["Url"]);

    private static AlbumContentModel ReadContent(JToken content) =>
        new((string?)content["ContentId"]) { Url = (string?)content["ContentUrl"], SourceContentType = (string?)content["SourceContentType"] };

    private static List<string> Texts(JToken owner, string key) => [.. Elements(owner, key).Select(text => text.ToString())];

    /// <summary>
    /// A key that is absent, null or not an array gives an empty array, so callers can go through
    /// the result unchecked.
    /// </summary>
    private static JArray Elements(JToken owner, string key) => owner[key] as JArray ?? [];
}
