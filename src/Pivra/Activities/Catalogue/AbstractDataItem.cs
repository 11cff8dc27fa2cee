using Newtonsoft.Json;
using static Halix.PASubject;

namespace Halix;

public abstract class AbstractDataItem
{
    /// <summary>Unique among all themes and activities, and never 0. Progress and folders go by it, so it never changes.</summary>
    [JsonProperty("_id"), PASubject(Subject.General)]
    public int Id { get; init; }

    /// <summary>For logs and authors; no child sees it.</summary>
    [JsonProperty("_referenceName"), PASubject(Subject.General)]
    public string ReferenceName { get; init; } = "";

    public override string ToString() => $"{ReferenceName}-{Id}";
}
