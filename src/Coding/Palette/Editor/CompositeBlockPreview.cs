namespace Programming;

/// <summary>A block of one kind in the editor bar, which is given its icon and its colours.</summary>
internal sealed class CompositeBlockPreview : UiComponent
{
    [Authored]
    public Image IconImage { get; set; } = null!;

    public void UpdateMaterial(BlockCategoryColorLibrary.ColorSet colorSet)
    {
        foreach (var part in Object.GetComponentsInChildren<BackgroundMaterialHandler>(withInactive: true))
            part.UpdateMaterial(colorSet);
    }

    public void UpdateIcon(Sprite? sprite) => IconImage.Sprite = sprite;

    public void Destroy() => World.Destroy(Object);
}
