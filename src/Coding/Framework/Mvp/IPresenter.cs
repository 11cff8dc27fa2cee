/*
 * Lets the view be replaced by passing in another factory.
 */
namespace Modules.Common.Mvp;

public interface IPresenter<TView, TModel>
    where TView : IView
    where TModel : IModel
{
    void SetViewFactory(IViewFactory<TView> factory);
}
