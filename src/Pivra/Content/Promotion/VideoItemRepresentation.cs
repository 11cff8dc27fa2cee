namespace Pivra;

/// <summary>A promoted video, with its record once that is known.</summary>
public sealed class VideoItemRepresentation(PromotedItem? promotedItem, VideoItem? videoItem)
{
    public PromotedItem? PromotedItem => promotedItem;

    public VideoItem? VideoItem => videoItem;
}
