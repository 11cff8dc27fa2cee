namespace Pivra;

/// <summary>The content service's record of one video.</summary>
public sealed class VideoItem
{
    public VideoMetaData? Video { get; set; }
}
