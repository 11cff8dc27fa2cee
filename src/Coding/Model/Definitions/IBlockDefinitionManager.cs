namespace Programming;

/// <summary>The catalogue of all block types.</summary>
public interface IBlockDefinitionManager
{
    /// <summary>A new list: built-in blocks, then library, project and generated ones.</summary>
    List<IBlockDefinitionMetadataView> BlockDefinitionMetadataViews { get; }

    /// <summary>
    /// A library block for a name that begins with "/". Otherwise the project's own blocks come first, then the built-in
    /// and the generated ones. Unknown names give none, with a warning.
    /// </summary>
    IBlockDefinition? GetBlockDefinition(string typeName);

    IBlockDefinition? GetBuiltinBlockDefinition(string typeName);

    /// <summary>A generated block: one that stands for a parameter inside a composite block.</summary>
    IBlockDefinition? GetSpecialBlockDefinition(string typeName);

    IBlockDefinition? GetLibraryBlockDefinition(string typeName);

    IBlockDefinitionMetadataView? GetLibraryBlockDefinitionMetadataView(string typeName);

    /// <summary>The built-in ones.</summary>
    IReadOnlyList<DataBlockDefinition> DataBlockDefinitions { get; }

    /// <summary>A new list of the project's own blocks.</summary>
    IReadOnlyList<IBlockDefinitionMetadataView> CustomBlockSet { get; }

    void SetLibraryBlockSet(IReadOnlyList<IBlockDefinitionMetadataView> definitions);

    void SetCustomBlockSet(IReadOnlyList<ICompositeBlockDefinition> definitions);

    void SetCustomBlockSet(IReadOnlyList<IBlockDefinitionMetadataView> definitions);

    /// <summary>Forgets the project's own blocks.</summary>
    void ClearNonFixedBlocks();

    /// <summary>Releases what library blocks have loaded; they stay in the catalogue.</summary>
    void ClearLibraryBlocks();
}
