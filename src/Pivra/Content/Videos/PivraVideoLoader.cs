using Modules.Common.Singletons;
using Pivra;

namespace Halix;

/// <summary>Holds the videos that are known, each with its thumbnail.</summary>
public sealed class PivraVideoLoader : SceneSingleton<PivraVideoLoader>
{
    /// <summary>With all that are known, at the end of a load.</summary>
    public event Action<List<VideoInfo>>? onVideosLoaded;

    /// <summary>In the order in which they arrived.</summary>
    public List<VideoInfo> Videos { get; } = [];

    public bool IsLoadInProgress() => false;

    /// <summary>It asks no service yet: it answers with the videos that it holds, and fails without any.</summary>
    public void TryLoad()
    {
        if (Videos.Count > 0)
            onVideosLoaded?.Invoke(Videos);
    }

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
