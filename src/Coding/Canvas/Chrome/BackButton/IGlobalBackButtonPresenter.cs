using Modules.Common.Mvp;
using ZIB.Customization.Views.Interfaces;

namespace Programming;

/// <summary>The one back button of the programming screen. It is there while something can be backed out of, latest first.</summary>
public interface IGlobalBackButtonPresenter : IPresenter<IGlobalBackButtonView, IGlobalBackButtonModel>
{
    /// <summary>Takes an entry off without hiding the button, for whoever pushes another right away.</summary>
    /// <param name="action">What <see cref="PushAction"/> gave.</param>
    void RemoveCancelAction(Action? action);

    /// <returns>Takes the entry off again: call it when the state that it would leave has ended by other means.</returns>
    Action PushAction(Action onButtonClicked);
}
