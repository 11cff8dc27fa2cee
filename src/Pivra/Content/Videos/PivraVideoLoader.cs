/*
 * Fills the list of videos with the building tips and answers lookups by id. When ZIBHub reports
 * its coding component ready, LoadTips lists the files, reads each record, fetches its thumbnail
 * and adds the video. The promoted loads append to the same list, and LoadVideo waits until no
 * tips are loading, so that it doesn't fetch a video that is about to arrive.
 */
using System.Collections;
using Modules.Common.Singletons;
using Newtonsoft.Json;
using Programming;
using Programming.Persistence;
using Tovmark.Kivo.CoreSDK;

namespace Halix;

/// <summary>Holds the videos that are known, each with its thumbnail: the building tips that ship, and those that the content service promotes.</summary>
public sealed partial class PivraVideoLoader : SceneSingleton<PivraVideoLoader>
{
    public const string VideoHintsPath = "Videos/Hints/";

    /// <summary>
    /// A count rather than a flag, so that of two overlapping runs the first to end doesn't release
    /// those who wait.
    /// </summary>
    private int tipLoadsUnderWay;

    /// <summary>In the order in which they arrived. It only grows.</summary>
    public List<VideoInfo> Videos { get; } = [];

    /// <summary>For building tips whose own thumbnail doesn't come, each with the id in its name.</summary>
    [Authored]
    public List<Sprite> OfflineThumbnails { get; set; } = [];

    /// <summary>Whether the id of one contains the text.</summary>
    public bool HasVideo(string id) => IndexOf(id) >= 0;

    /// <summary>The first whose id contains the text.</summary>
    public VideoInfo? GetVideo(string id)
    {
        if (IndexOf(id) is >= 0 and var index)
            return Videos[index];

        Logger.Warn("No video found with id: " + id);
        return null;
    }

    protected override void Init() => ZIBHub.Instance?.onCodingComponentInitialized += StartLoadingTips;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ZIBHub.Instance?.onCodingComponentInitialized -= StartLoadingTips;
    }

    private static List<Uri> ListTips()
    {
        try
        {
            return UrlUtil.ListFiles(VideoUtility.GetStreamingAssetsUri(VideoHintsPath));
        }
        catch (IOException)
        {
            // An unreadable folder counts as an empty one; LoadTips then logs an error and adds
            // nothing.
            return [];
        }
    }

    private static VideoItem? ReadTip(Uri file)
    {
        try
        {
            // A file that fails costs only its own tip, as LoadTips skips a null record.
            return EngineJson.FromJson<VideoItem>(UrlUtil.ReadTextFile(file));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            Logger.Error($"The video info {file} can't be read: {error.Message}");
            return null;
        }
    }

    /// <summary>
    /// A path that passes the check becomes an address below the streaming assets; anything else is
    /// handed on unchanged, and FetchThumbnail turns away null or empty.
    /// </summary>
    private static string? ThumbnailAddress(string? named) =>
        !string.IsNullOrEmpty(named) && FolderNames.IsSafe(named) ? VideoUtility.GetStreamingAssetsUri(named).AbsoluteUri : named;

    /// <summary>
    /// Containing is enough because ids may stand in braces: "ab" finds "{ab}", but "{ab}" doesn't
    /// find "ab". Videos without a record or an id never match.
    /// </summary>
    private int IndexOf(string id) => Videos.FindIndex(video => video.videoItemRepresentation.VideoItem?.Video?.Id?.Contains(id, StringComparison.Ordinal) == true);

    private void StartLoadingTips() => StartRoutine(LoadTips());

    private IEnumerator LoadTips()
    {
        var files = ListTips();
        if (files.Count == 0)
            Logger.Error("Found no video infos for hints");

        tipLoadsUnderWay++;
        foreach (var file in files.Where(file => file.AbsoluteUri.EndsWith(".json", StringComparison.Ordinal)))
        {
            // Leaves out records without an id, and those whose id is already found, so that a
            // second run adds nothing twice.
            if (ReadTip(file) is not { Video: { Id: { } id } video } record || HasVideo(id))
                continue;

            var item = new PromotedItem { Title = video.Title, Id = id, EntryDate = video.EntryDate, ThumbnailUri = video.ImageLargeProcessed };
            var fetcher = new ThumbnailFetcher();
            yield return fetcher.FetchThumbnail(ThumbnailAddress(item.ThumbnailUri));
            // A tip is added even if its thumbnail fails, unlike a promoted video, which LoadItems
            // then drops.
            Videos.Add(new VideoInfo(new VideoItemRepresentation(item, record), fetcher.thumbnail ?? OfflineThumbnail(VideoUtility.WithoutBraces(id))));
        }

        tipLoadsUnderWay--;
    }

    private Sprite OfflineThumbnail(string name)
    {
        if (OfflineThumbnails.Find(sprite => sprite.Name.Contains(name, StringComparison.Ordinal)) is { } own)
            return own;

        // The last resort is a plain white square, so that the video has a sprite in any case.
        var white = new PixelTexture(4, 4, "White");
        white.Fill(Color.White);
        return SpriteUtility.CreateSprite(white, squared: true);
    }

    public readonly record struct VideoInfo(VideoItemRepresentation videoItemRepresentation, Sprite thumbnail);

    private sealed class ThumbnailFetcher
    {
        /// <summary>
        /// An iterator can't return a value, so the result is left here. It stays null on failure,
        /// and each video gets a new fetcher so that it can't inherit the previous picture.
        /// </summary>
        public Sprite? thumbnail;

        public IEnumerator FetchThumbnail(string? url)
        {
            if (string.IsNullOrEmpty(url))
            {
                Logger.Warn("url was null or empty when tried to load thumbnail");
                yield break;
            }

            var download = new ContentDownload(url);
            yield return download.Run();
            // AsPicture has to run before Error is read, since it sets Error itself when the bytes
            // are no picture.
            if (download.AsPicture() is { } picture)
                thumbnail = SpriteUtility.CreateSprite(picture, squared: true);
            else
                Logger.Debug($"Error when downloading thumbnail at url: {url}\n{download.Error}");
        }
    }
}
