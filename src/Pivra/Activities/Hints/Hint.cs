using Newtonsoft.Json;

namespace Halix;

public sealed class Hint(string illustrationIdentifier, string programPath, string videoId) : AbstractDataItem
{
    public Hint()
        : this("", "", "")
    {
    }

    /// <summary>A picture in the bundle "hints".</summary>
    [JsonProperty("_illustrationIdentifier")]
    public string IllustrationIdentifier { get; init; } = illustrationIdentifier;

    /// <summary>The file of the activity's project that holds the finished program.</summary>
    [JsonProperty("_programPath")]
    public string ProgramPath { get; init; } = programPath;

    [JsonProperty("_videoId")]
    public string VideoID { get; init; } = videoId;
}
