using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Kivo.Sync;

/// <summary>One of a user's named documents, as the service keeps it.</summary>
public sealed class AppStateModel : CloudRecord
{
    public string? Experience { get; init; }

    /// <summary>Its one member "content" holds the state, as a text.</summary>
    [JsonIgnore]
    public JObject? Content { get; init; }

    public string? UserId { get; init; }

    public string? ID { get; init; }

    public string? StateType { get; init; }

    /// <summary>The state is sent as an object, and may come back as one or as its text.</summary>
    [JsonProperty("content")]
    private JToken? Stored
    {
        init => Content = new JObject { ["content"] = value?.ToString() };
    }
}
