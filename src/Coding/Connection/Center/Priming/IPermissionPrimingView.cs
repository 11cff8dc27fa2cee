/*
 * Lets the presenter hear the priming view's buttons and switch its text.
 */
namespace Modules.ConnectionCenter;

public interface IPermissionPrimingView : IConnectionCenterView
{
    event Action? LearnMoreButtonClicked;

    event Action? CloseButtonClicked;

    event Action? NextButtonClicked;

    void ShowMoreInfo();

    void ShowDefault();
}
