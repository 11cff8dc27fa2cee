using Newtonsoft.Json;

namespace Halix;

/// <summary>What the code canvas is to open.</summary>
public sealed class CodeCanvasSceneInfo : SceneInfo
{
    [JsonProperty("_activityId")]
    public int ActivityId { get; init; } = -1;
}
