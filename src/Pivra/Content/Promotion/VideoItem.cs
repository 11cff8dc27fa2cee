using Kivo.Logger;

namespace Tovmark.Kivo.CoreSDK;

/// <summary>The record of one video, from the media player or from a file beside one that ships.</summary>
public sealed class VideoItem
{
    public VideoMetaData? Video;
    public List<VideoFormat?>? VideoFormats;

    private static readonly ILog Logger = LogManager.GetLogger<VideoItem>();

    public string GetStreamingUrl() => CheckFormats() ? VideoFormats![0]?.Url ?? "" : "";

    public string GetDownloadUrl() =>
        (VideoFormats?.ElementAtOrDefault(VideoFormat.FormatQualityIndex.Mp4_LowestQuality) ?? VideoFormats?.FirstOrDefault())?.Url ?? "";

    /// <summary>Whether it has any; warns if not.</summary>
    internal bool CheckFormats()
    {
        if (VideoFormats is { Count: > 0 })
            return true;

        Logger.Warn(VideoFormats is null ? "VideoFormats is null" : "VideoFormats.Count is 0");
        return false;
    }
}
