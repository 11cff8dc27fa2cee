/*
 * Hands the category's sprite to an icon plate, which shows nothing when the sprite is null.
 */
using Programming;
using ZIB.Customization.Views.Interfaces;

namespace ZIB.Customization.Views;

internal sealed class BigLibCategoryIndicatorView : GrowingView, IBigLibCategoryIndicatorView
{
    [Authored]
    public IconPlate IconImage { get; set; } = null!;

    public void OnCategorySpriteChanged(Sprite? sprite) => IconImage.Show(sprite);
}
