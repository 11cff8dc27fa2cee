using Programming;
using Programming.Persistence;
using Tovmark.Kivo.CoreSDK;

namespace Halix;

public static class VideoUtility
{
    /// <summary>What the movie player is given. Empty for a building tip whose id would lead out of its folder.</summary>
    public static string GetVideoUrl(VideoItemRepresentation representation)
    {
        if (representation.VideoItem?.Video is not { Type: VideoMetaData.BuildingTips } tip)
            return representation.GetStreamingUrl();

        var name = WithoutBraces(tip.Id);
        return FolderNames.IsSafe(name) ? PivraVideoLoader.VideoHintsPath + name + ".mp4" : "";
    }

    /// <exception cref="IOException">It would lead out of them.</exception>
    public static Uri GetStreamingAssetsUri(string subfolder) => UrlUtil.PlatformDependentStreamingAssetsPath.Combine(subfolder);

    internal static string WithoutBraces(string? id) => id?.Replace("{", "").Replace("}", "") ?? "";
}
