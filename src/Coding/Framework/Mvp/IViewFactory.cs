/*
 * Makes a presenter's view; a factory of a derived view class fits too.
 */
namespace Modules.Common.Mvp;

public interface IViewFactory<out TView>
    where TView : IView
{
    TView Create();
}
