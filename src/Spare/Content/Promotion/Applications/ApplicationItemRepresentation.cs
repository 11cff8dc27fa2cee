using Pivra;

namespace Tovmark.Kivo.CoreSDK;

/// <summary>A promoted app, with the records of its trailer once those are known.</summary>
public sealed class ApplicationItemRepresentation(PromotedItem? promotedItem, ApplicationItem? applicationItem) : ItemRepresentation(promotedItem)
{
    private VideoItem? streamingVideoItem;
    private VideoItem? downloadVideoItem;

    public ApplicationItem? ApplicationItem => applicationItem;

    public void AddStreamingItem(VideoItem item) => streamingVideoItem = item;

    public void AddDownloadItem(VideoItem item) => downloadVideoItem = item;

    public override string GetStreamingUrl() => streamingVideoItem?.GetStreamingUrl() ?? "";

    public override string GetDownloadUrl() => downloadVideoItem?.GetDownloadUrl() ?? "";

    public override bool HasTrailers() => applicationItem?.GetTrailerId(KivoIntegrationHandler.PlatformString()).Length > 0;

    public override string ToString() => $"{base.ToString()} {applicationItem}";
}
