using Modules.Common.Mvp;
using ZIB.Customization.Views.Interfaces;

namespace Programming;

/// <summary>
/// Leads back within the coding component: out of the big library or the inside of a block, latest first. It shows only
/// while there is something like that to leave. The way to the lobby is another button, the app's <c>CCBackButton</c>.
/// </summary>
public interface IGlobalBackButtonPresenter : IPresenter<IGlobalBackButtonView, IGlobalBackButtonModel>
{
    /// <summary>Takes an entry off without hiding the button, for whoever pushes another right away.</summary>
    /// <param name="action">What <see cref="PushAction"/> gave.</param>
    void RemoveCancelAction(Action? action);

    /// <returns>Takes the entry off again: call it when the state that it would leave has ended by other means.</returns>
    Action PushAction(Action onButtonClicked);
}
