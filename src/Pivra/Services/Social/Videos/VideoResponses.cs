/*
 * Holds the answers of the video service as KivoVideoService reads them. Texts and arrays may be
 * null and need a check, while numbers, dates and the status can't show that a value was absent.
 */
namespace Kivo.Core.VideoService;

public sealed record VideoInfoResponse(string? Id, string? UploadUrl);

public sealed record VideoResponse(
    string? VideoId,
    string? UserId,
    VideoStatus VideoStatus,
    DateTime Updated,
    VideoClipResponse[]? VideoClips,
    string? Title,
    string? Description,
    string? Culture,
    string[]? Experiences,
    string? DisplayName,
    DateTime Created,
    int RankingScore,
    int TotalLikes,
    int TotalComments,
    int TotalKivoLanguageComments,
    int TotalPreModeratedComments);

public sealed record VideoClipResponse(VideoFiles[]? VideoUrls, string? ThumbnailUrl, string? CoverImageUrl);

public sealed record VideoFiles(string? VideoUrl, string? VideoQuality);

public sealed record MyVideoResponse(
    string? VideoId,
    string? UserId,
    VideoStatus VideoStatus,
    DateTime Updated,
    VideoClipResponse[]? VideoClips,
    string? Title,
    string? Description,
    string? Culture,
    string[]? Experiences,
    DateTime Created,
    string? RejectionReason);

/// <summary>
/// Even the public lists hold MyVideoResponse items, which lack the display name and the counts;
/// those come with VideoResponse, from GetSpecificVideo.
/// </summary>
public sealed record GetVideosResponse(MyVideoResponse[]? Videos, string? NextPageUrl);

public sealed record GetMyVideosResponse(MyVideoResponse[]? Videos, string? NextPageUrl);
