using Newtonsoft.Json;

namespace Halix;

/// <summary>How an action names a block: by its type, and by the strip that the tutorial has the child build.</summary>
public sealed class TutorialBlock
{
    public const int NoStrip = -1;

    public TutorialBlock()
    {
    }

    public TutorialBlock(string? blockType, int stripId) => (BlockType, StripId) = (blockType, stripId);

    [JsonProperty("_blockType")]
    public string? BlockType { get; init; }

    /// <summary>A number of the author's choice; no project knows of it. A start block without one is that of the starting program.</summary>
    [JsonProperty("_stripId")]
    public int StripId { get; init; } = NoStrip;

    public override string ToString() => FormattableString.Invariant($"Block type: {BlockType} - StripID: {StripId}");
}
