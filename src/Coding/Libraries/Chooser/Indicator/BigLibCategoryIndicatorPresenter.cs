/*
 * Drives the indicator's view from the model's two events. On entering a category the sprite is
 * set before the view is shown.
 */
using Modules.Common.Mvp;
using ZIB.Customization.Views.Interfaces;

namespace Programming;

internal sealed class BigLibCategoryIndicatorPresenter : Presenter<IBigLibCategoryIndicatorView, IBigLibCategoryIndicatorModel>, IBigLibCategoryIndicatorPresenter
{
    public BigLibCategoryIndicatorPresenter(IViewFactory<IBigLibCategoryIndicatorView> factory, IBigLibCategoryIndicatorModel model)
        : base(factory, model)
    {
        model.OnBigLibCategoryEnter += ShowCategory;
        // Nothing is unsubscribed here: BigLibCategoryIndicatorModel clears its listeners when it
        // is disposed.
        model.OnBigLibCategoryExit += () => View.Hide(() => { });
    }

    private void ShowCategory(Sprite? icon)
    {
        View.OnCategorySpriteChanged(icon);
        View.Show(() => { });
    }
}
