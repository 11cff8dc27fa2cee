/*
 * Passes key jobs on to the keyboard listener and reads from the static InteractionLifespan what
 * is open now.
 */
using Modules.Common.Input;

namespace Programming;

internal sealed class GlobalBackButtonModel(IKeyboardInputListener keyboardInputListener) : IGlobalBackButtonModel
{
    public void AddKeyboardInputJob(params KeyEventJob[] jobs) => keyboardInputListener.AddKeyEventJobs(jobs);

    /// <summary>
    /// This model is the key for its jobs: the presenter must create them with the same object.
    /// </summary>
    public void StartListeningOnKeyboardInput() => keyboardInputListener.StartListening(this);

    public void StopListeningOnKeyboardInput() => keyboardInputListener.StopListening(this);

    public bool IsLifespanBigLib() => InteractionLifespan.CurrentInteraction is BigLibLifespan;

    public bool IsLifespanInterruptible() => InteractionLifespan.CurrentInteractionIsInterruptable;

    public void Dispose()
    {
    }
}
