using Newtonsoft.Json;

namespace Kivo.Sync;

/// <summary>A project in the cloud.</summary>
public sealed class ProjectModel : CloudRecord
{
    [JsonProperty("name")]
    public string? DisplayName { get; init; }

    /// <summary>The app's own id of it: the name of its folder.</summary>
    [JsonProperty("appGeneratedId", NullValueHandling = NullValueHandling.Ignore)]
    public string ID { get; init; } = "";

    /// <summary>What requests call it by.</summary>
    [JsonProperty("ID", NullValueHandling = NullValueHandling.Ignore)]
    public string ServerID { get; init; } = "";

    /// <summary>Its owner.</summary>
    public string? UserID { get; init; }

    public string? Category { get; init; }

    /// <summary>The name of its model.</summary>
    public string? BuildName { get; init; }

    public string? OriginalFileName { get; init; }

    public string? FileExtension { get; init; }
}
