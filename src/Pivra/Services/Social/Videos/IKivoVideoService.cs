using Kivo.Core.Promises;

namespace Kivo.Core.VideoService;

/// <summary>
/// The users' own videos. To publish one, make the first five calls in their order. A failure is logged, and resolves a
/// call with null; the two that have no value are rejected.
/// </summary>
public interface IKivoVideoService
{
    Promise<VideoInfoResponse?> InitializeVideoUpload(string[] experiences, string[] systemTags, string culture);

    /// <param name="url">The first call's <see cref="VideoInfoResponse.UploadUrl"/>. It gets no token.</param>
    /// <exception cref="IOException">The file can't be read.</exception>
    Promise UploadVideo(string? url, string? filePath);

    Promise<VideoInfoResponse?> SetVideoTitle(string id, string title);

    Promise<VideoInfoResponse?> SetVideoDescription(string id, string description);

    Promise<VideoInfoResponse?> FinalizeVideoUpload(string id);

    Promise<VideoResponse?> GetSpecificVideo(string id);

    Promise DeleteVideo(string id);

    Promise<GetVideosResponse?> GetPublicVideos(string[] systemTag, string[] experience, string culture, OrderOption orderBy, OrderDirection orderDirection, int page, int pageSize);

    Promise<GetVideosResponse?> GetPublicVideosPage(string pageUrl);

    Promise<GetMyVideosResponse?> GetMyVideos(int page, int pageSize);

    Promise<GetMyVideosResponse?> GetMyVideosPage(string pageUrl);
}
