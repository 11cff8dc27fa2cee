using Newtonsoft.Json;

namespace Halix;

/// <summary>What an activity's palette holds. The two lists have two names each in JSON.</summary>
public sealed class ActivityBlocks
{
    [JsonProperty] private BlockList _compositeBlocks = new();
    [JsonProperty] private BlockList _atomicBlocks = new();

    [JsonProperty("_backdrops")]
    public BlockContainerData[] Backdrops { get; init; } = [];

    [JsonProperty("_calibrations")]
    public BlockContainerData[] Calibrations { get; init; } = [];

    /// <summary>Blocks from the library.</summary>
    public BlockList CompositeBlocks
    {
        get => _compositeBlocks;
        set => _compositeBlocks = value;
    }

    /// <summary>Built-in blocks.</summary>
    public BlockList AtomicBlocks
    {
        get => _atomicBlocks;
        set => _atomicBlocks = value;
    }

    public BlockContainerData[] GetToUnlock() => [.. CompositeBlocks.GetToUnlock(), .. AtomicBlocks.GetToUnlock()];
}
