namespace Programming;

/// <summary>Where the pickers of a composite block's kind and colour open, what they show, and whom they tell.</summary>
public sealed class OpenAdornerOptions(ICompositeBlockDefinition definition)
{
    public string colorName { get; } = definition.SerializableBlockDefinition.colorName;

    public BlockType BlockType { get; } = definition.SerializableBlockDefinition.blockType;

    public bool IsModelBlockTypeChangeEnabled { get; init; } = true;

    public required AdornerWorldAnchor AdornerWorldAnchor { get; init; }

    public required Action<object?> OnColorChanged { get; init; }

    public required Action<object?> OnBlockTypeChanged { get; init; }
}
