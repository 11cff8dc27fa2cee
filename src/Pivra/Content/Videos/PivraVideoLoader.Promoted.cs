using System.Collections;
using Pivra;
using Pivra.Localization;
using Tovmark.Kivo.CoreSDK;

namespace Halix;

public sealed partial class PivraVideoLoader
{
    private PromotedItemsContainer? promotedItemsContainer;

    /// <summary>Whether the last load of all promoted videos has brought them all. One that is loaded alone doesn't make the list whole.</summary>
    private bool isListWhole;

    /// <summary>With all that are known, at the end of a load.</summary>
    public event Action<List<VideoInfo>>? onVideosLoaded;

    /// <summary>With each promoted video as it arrives.</summary>
    public event Action<VideoInfo>? onVideoLoaded;

    public enum LoadState
    {
        FailedFetchingVideoInfo = -2,
        FailedFetchingTopPromotionalItems = -1,
        NotStarted = 0,
        FetchingTopPromotionalItems = 1,
        FetchingVideoInfo = 2,
        LoadSuccesful = 3,
    }

    public LoadState State { get; private set; }

    /// <summary>In which the promoted videos were last asked for. Another language leaves them as they are.</summary>
    public string Culture { get; private set; } = "";

    private IEnumerable<PromotedItem> Promoted => promotedItemsContainer?.TopPromotedItems?.OfType<PromotedItem>() ?? [];

    public bool IsLoadInProgress() => State is LoadState.FetchingTopPromotionalItems or LoadState.FetchingVideoInfo;

    public bool IsLoadedSuccesfully() => State == LoadState.LoadSuccesful;

    /// <summary>Loads the promoted videos, or tells of them again. Does nothing during a load, or before the services are there.</summary>
    public void TryLoad()
    {
        if (IsLoadInProgress() || !KivoIntegrationHandler.IsInitialized)
            return;

        if (IsLoadedSuccesfully() && isListWhole)
            onVideosLoaded?.Invoke(Videos);
        else
            StartRoutine(LoadAll());
    }

    /// <summary>Loads the promoted video of exactly this id, unless a load under way brings it.</summary>
    public IEnumerator LoadVideo(string id)
    {
        while (tipLoadsUnderWay > 0 || IsLoadInProgress())
            yield return Pause.NextFrame;

        // On the loader itself, so that it comes to its end even if whoever waits for it doesn't.
        if (!HasVideo(id) && KivoIntegrationHandler.IsInitialized)
            yield return StartRoutine(LoadOne(id));
    }

    public bool IsContentPromotionContainerValid()
    {
        if (Promoted.Any())
            return true;

        Logger.Warn(promotedItemsContainer is null ? "Pivra ContentPromotionContainer is null" : "Pivra ContentPromotionContainer is empty");
        return false;
    }

    private IEnumerator LoadAll()
    {
        Culture = LocalizationManager.GetCulture("");
        yield return FetchPromotedItems();
        if (!IsContentPromotionContainerValid())
        {
            State = LoadState.FailedFetchingTopPromotionalItems;
            Logger.Warn("IsContentPromotionContainerValid failed");
            yield break;
        }

        yield return LoadItems([.. Promoted]);
        isListWhole = IsLoadedSuccesfully();
        onVideosLoaded?.Invoke(Videos);
    }

    private IEnumerator LoadOne(string id)
    {
        if (!Promoted.Any(item => item.Id == id))
            yield return FetchPromotedItems();

        if (Promoted.FirstOrDefault(item => item.Id == id) is { } wanted)
            yield return LoadItems([wanted]);
        else if (IsLoadInProgress())
            State = LoadState.FailedFetchingVideoInfo;
    }

    private IEnumerator FetchPromotedItems()
    {
        State = LoadState.FetchingTopPromotionalItems;
        var download = new ContentDownload(KivoIntegrationHandler.Instance.GetEndPointURL(EndPointIdentifiers.ContentPromotion, LocalizationManager.GetCulture(""), ContentType.Video));
        yield return download.Run();
        if (download.AsRecord<PromotedItemsContainer>() is { } reply)
        {
            promotedItemsContainer = reply;
            yield break;
        }

        State = LoadState.FailedFetchingTopPromotionalItems;
        Logger.Warn($"{download.Error}: Video data ({download.Url})");
    }

    /// <summary>One that fails makes the load a failure, but only when the others have had their turn.</summary>
    private IEnumerator LoadItems(List<PromotedItem> items)
    {
        State = LoadState.FetchingVideoInfo;
        var arrived = 0;
        foreach (var item in items)
        {
            var video = new VideoItemRepresentation(item, videoItem: null);
            yield return video.FetchVideoData(item.Id ?? "");
            if (!video.IsStreamable())
            {
                Logger.Warn("VideoItemRepresentation failed to load for for " + item.Title);
                continue;
            }

            var fetcher = new ThumbnailFetcher();
            yield return fetcher.FetchThumbnail(item.ThumbnailUri);
            if (fetcher.thumbnail is null)
            {
                Logger.Warn("Thumbnail failed to load for " + video.VideoItem?.Video?.Title);
                continue;
            }

            arrived++;
            Videos.Add(new VideoInfo(video, fetcher.thumbnail));
            onVideoLoaded?.Invoke(Videos[^1]);
        }

        State = arrived == items.Count ? LoadState.LoadSuccesful : LoadState.FailedFetchingVideoInfo;
    }
}
