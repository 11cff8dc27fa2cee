/*
 * Mirrors the page of pictures that GalleryService reads from JSON, with a record for each nested
 * object. A page holds items, an item its images and contents, and an image its sizes. The member
 * names have to match the service's fields.
 */
namespace Kivo.Gallery.Models;

/// <summary>One page of pictures, as the service writes it. The records below are its parts.</summary>
public sealed record PictureModel(List<Item>? Items, int Total, int Page, int PageSize, int TotalPages, string? NextPage, string? PreviousPage);

/// <summary>
/// Shares its name with the wearable Item in Kivo.Social.Inventory, so code that imports both
/// namespaces must say which it means.
/// </summary>
public sealed record Item(
    string? Id,
    string? ContextUrl,
    DateTime Created,
    string? Culture,
    string? UserId,
    string? UserName,
    string? DisplayName,
    string? Title,
    string? Description,
    List<string>? Tags,
    List<string>? SystemTags,
    List<string>? Experiences,
    List<string>? TaxonomyTags,
    List<string>? CatalogTags,
    List<Image>? Images,
    List<Content>? Contents,
    SocialStatistics? SocialStatistics,
    double RankingScore,
    List<History>? History);

public sealed record Image(ImageUrls? ImageUrls, string? ImageId, string? Description);

/// <summary>
/// The sizes are fixed members here, whereas AlbumReader keeps whatever size names arrive; another
/// size needs another member.
/// </summary>
public sealed record ImageUrls(ImageData? FixedHeightThumbnail, ImageData? Large, ImageData? Medium, ImageData? Original, ImageData? Small, ImageData? Thumbnail);

public sealed record ImageData(string? Url, Size? Size);

public sealed record Size(int Width, int Height);

public sealed record Content(string? ContentUrl, string? ContentId, string? SourceContentType);

public sealed record SocialStatistics(int Views, int Likes, int Comments, int CommentsKivoLanguage, int CommentsPreModerated, int Votes);

public sealed record History(string? Type, string? Value, DateTime Created);
