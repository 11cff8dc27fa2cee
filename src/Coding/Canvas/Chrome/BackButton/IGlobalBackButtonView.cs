using Modules.Common.Mvp;

namespace ZIB.Customization.Views.Interfaces;

public interface IGlobalBackButtonView : IView
{
    event Action? ButtonClicked;

    /// <summary>Acts as if the button had been pressed.</summary>
    void TriggerButtonClicked();
}
