namespace Programming;

/// <summary>What can be told of a block type without loading all of it.</summary>
public interface IBlockDefinitionMetadataView
{
    /// <summary>The block type's unique name. That of a library block begins with "/".</summary>
    string TypeName { get; }

    Category Category { get; }

    /// <summary>Its place in the palette; below 1 it has none.</summary>
    long Order { get; }

    BlockShape Shape { get; }

    IReadOnlyList<string> Tags { get; }

    PaletteVisibilityMode PaletteVisibility { get; }

    /// <summary>The whole definition; none when it can't be had.</summary>
    IBlockDefinition? BlockDefinition { get; }
}
