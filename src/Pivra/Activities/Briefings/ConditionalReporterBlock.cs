using Newtonsoft.Json;

namespace Halix;

/// <summary>The picture that a briefing shows while a reporter of this type is plugged into its block.</summary>
public sealed class ConditionalReporterBlock
{
    [JsonProperty("_blockType")]
    public string BlockType { get; init; } = "";

    [JsonProperty("_imageId")]
    public string ImageId { get; init; } = "";

    [JsonIgnore]
    public Sprite? Illustration { get; set; }
}
