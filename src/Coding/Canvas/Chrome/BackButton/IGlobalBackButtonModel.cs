using Modules.Common.Input;
using Modules.Common.Mvp;

namespace Programming;

public interface IGlobalBackButtonModel : IModel
{
    void AddKeyboardInputJob(params KeyEventJob[] jobs);

    /// <summary>Lets the jobs run that this model owns.</summary>
    void StartListeningOnKeyboardInput();

    void StopListeningOnKeyboardInput();

    bool IsLifespanBigLib();

    bool IsLifespanInterruptible();
}
