using Modules.Common.Singletons;
using Pivra;

namespace Halix;

/// <summary>Holds the videos that are known, each with its thumbnail.</summary>
public sealed class PivraVideoLoader : SceneSingleton<PivraVideoLoader>
{
    /// <summary>In the order in which they arrived.</summary>
    public List<VideoInfo> Videos { get; } = [];

    /// <summary>The first whose id contains the text.</summary>
    public VideoInfo? GetVideo(string id)
    {
        var index = Videos.FindIndex(video => video.videoItemRepresentation.VideoItem?.Video?.Id?.Contains(id, StringComparison.Ordinal) == true);
        if (index >= 0)
            return Videos[index];

        Logger.Warn("No video found with id: " + id);
        return null;
    }

    public readonly record struct VideoInfo(VideoItemRepresentation videoItemRepresentation, Sprite thumbnail);
}
