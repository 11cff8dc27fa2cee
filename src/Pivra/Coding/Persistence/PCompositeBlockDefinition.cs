namespace Programming.Persistence;

/// <summary>A block that was built from other blocks, as it is stored.</summary>
public sealed class PCompositeBlockDefinition
{
    public BlockType blockType;
    public bool variant;
    public bool editable;
    public string? typeName;
}
