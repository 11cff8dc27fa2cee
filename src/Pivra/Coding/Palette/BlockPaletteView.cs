namespace Programming;

/// <summary>A block in the palette, to be pulled out.</summary>
public sealed class BlockPaletteView : UiComponent
{
    [Authored]
    public IBlockDefinition Definition { get; set; } = null!;
}
