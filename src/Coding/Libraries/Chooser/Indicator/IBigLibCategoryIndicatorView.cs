/*
 * Takes the open category's sprite; null leaves the picture empty.
 */
using Modules.Common.Mvp;

namespace ZIB.Customization.Views.Interfaces;

public interface IBigLibCategoryIndicatorView : IView
{
    void OnCategorySpriteChanged(Sprite? sprite);
}
