namespace Programming;

/// <summary>What all blocks of a type have in common.</summary>
public interface IBlockDefinition : IBlockDefinitionMetadataView
{
    Sprite? PaletteIcon { get; }

    Sprite? CanvasIcon { get; }

    /// <summary>Those of a switch's two lanes.</summary>
    IReadOnlyList<Sprite> AuxiliaryIcons { get; }

    /// <summary>
    /// A new list at each reading, of the definition's own objects. While a composite block is being edited it can have
    /// empty places.
    /// </summary>
    List<IParameterDefinition> ParameterDefinitions { get; }

    bool ShowSingleParameterIcon { get; }

    /// <param name="definition">None empties the place, and shortens the list when that is the last.</param>
    void SetParameterDefinition(int index, ParameterDefinition? definition);
}
