/*
 * A view shown or hidden with an optional callback, or at once.
 */
namespace Modules.Common.Mvp;

public interface IView
{
    void Show(Action? onComplete);

    void Hide(Action? onComplete);

    void ShowImmediate();

    void HideImmediate();

    void Destroy();
}
