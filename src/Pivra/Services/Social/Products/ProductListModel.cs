using Newtonsoft.Json;

namespace Kivo.Social;

/// <summary>One page of the user's products.</summary>
public sealed class ProductListModel
{
    [JsonRequired]
    public List<ProductValidationModel> Items { get; init; } = [];

    [JsonIgnore]
    public Status Status { get; init; }

    /// <summary>The offset of the next page; null on the last.</summary>
    [JsonProperty("NextBatch")]
    public string? NextBatchId { get; init; }
}
