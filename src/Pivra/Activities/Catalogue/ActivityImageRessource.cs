using Newtonsoft.Json;

namespace Halix;

public sealed class ActivityImageRessource
{
    [JsonProperty("_key")]
    public string Key { get; init; } = "";

    [JsonProperty("_imageData")]
    public ActivityImageData ImageData { get; init; } = new();
}
