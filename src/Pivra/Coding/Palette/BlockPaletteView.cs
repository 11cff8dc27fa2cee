namespace Programming;

/// <summary>A block in the palette, to be pulled out.</summary>
public sealed class BlockPaletteView : UiComponent
{
    [Authored]
    public IBlockDefinition Definition { get; set; } = null!;

    public void AddLayoutElementWidthAnimationToQueue(float startWidth, float targetWidth, Action? onComplete)
    {
    }

    public void AddBlockScaleAnimationToQueue(Action? onComplete, bool invert)
    {
    }
}
