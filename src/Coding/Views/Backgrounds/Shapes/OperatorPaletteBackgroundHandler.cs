namespace Programming;

/// <summary>The body of an operator in the palette, where it doesn't stretch.</summary>
internal sealed class OperatorPaletteBackgroundHandler : BlockViewBackgroundHandler
{
    public override float GetHeightWithoutKnob() => ((RectTransform)Transform.Parent!).Height;

    /// <param name="spriteDict">By the names of the images' objects.</param>
    public void SetSprites(IReadOnlyDictionary<string, Sprite?> spriteDict)
    {
        foreach (var image in AllBackgroundImages)
            image.Sprite = spriteDict[image.Object.Name];
    }
}
