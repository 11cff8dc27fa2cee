using Newtonsoft.Json;

namespace Halix;

public sealed class Tutorial
{
    /// <summary>In the order in which they are played.</summary>
    [JsonProperty("_actions")]
    public TutorialAction[] Actions { get; init; } = [];
}
