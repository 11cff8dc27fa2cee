/*
 * Answers for a promoted video's addresses from its record. Building tips bring the record along,
 * while promoted videos get it through FetchVideoData; until then the addresses are empty and
 * HasTrailers is false.
 */
using System.Collections;
using Kivo.Logger;
using Pivra;
using Pivra.Localization;

namespace Tovmark.Kivo.CoreSDK;

/// <summary>A promoted video, with its record once that is known.</summary>
public sealed class VideoItemRepresentation(PromotedItem? promotedItem, VideoItem? videoItem) : ItemRepresentation(promotedItem)
{
    private static readonly ILog Logger = LogManager.GetLogger<VideoItemRepresentation>();

    public VideoItem? VideoItem { get; private set; } = videoItem;

    public override string GetStreamingUrl()
    {
        var url = VideoItem?.GetStreamingUrl();
        // Null can only mean that there is no record, as a record without an address gives an
        // empty string.
        if (string.IsNullOrEmpty(url))
            Logger.Warn(url is null ? "VideoItem is null" : "StreamingURL is null");
        return url ?? "";
    }

    public override string GetDownloadUrl() => VideoItem?.GetDownloadUrl() ?? "";

    public override bool HasTrailers()
    {
        if (VideoItem?.VideoFormats is { Count: > 0 })
            return true;

        Logger.Warn(VideoItem is null ? "VideoItem is null" : "VideoItem.VideoFormats.Count is 0");
        return false;
    }

    public bool IsStreamable() => GetStreamingUrl().Length > 0;

    /// <summary>A failure leaves the record as it was.</summary>
    public IEnumerator FetchVideoData(string videoId)
    {
        var culture = LocalizationManager.GetCulture("");
        var endPoint = KivoIntegrationHandler.IsInitialized ? KivoIntegrationHandler.Instance.GetEndPointURL(EndPointIdentifiers.MediaPlayer, culture, ContentType.Video) : "";
        if (endPoint.Length == 0)
        {
            Logger.Error("No video URL for identifier: " + videoId);
            yield break;
        }

        // The id is joined with the culture and then escaped: "{7}" and "en-US" become
        // "%7B7%7D_en-US".
        var download = new ContentDownload($"{endPoint.TrimEnd('/')}/v2?videoId={Uri.EscapeDataString(videoId + "_" + culture)}");
        yield return download.Run();
        if (download.AsRecord<VideoItem>() is not { } record)
        {
            Logger.Error($"Data (Video): {download.Url}\nError: {download.Error}");
            yield break;
        }

        VideoItem = record;
        // This only warns. A record without formats is kept all the same, so callers ask
        // IsStreamable afterwards.
        record.CheckFormats();
    }
}
