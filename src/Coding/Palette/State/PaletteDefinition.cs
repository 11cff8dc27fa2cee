namespace Programming;

/// <summary>A palette as it was built from its file and the blocks that are known. The host may change it, until it is built again.</summary>
/// <param name="BlockCounts">By type name: how many of those blocks may be on a canvas.</param>
public sealed record PaletteDefinition(
    List<PaletteTabDefinition> AtomicTabDefinitions,
    List<PaletteTabDefinition> CompositeTabDefinitions,
    Dictionary<string, int> BlockCounts);
