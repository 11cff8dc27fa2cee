namespace Programming;

/// <summary>Runs actions once their time has come, or at once when their thread is interrupted.</summary>
public interface IDispatcher
{
    /// <param name="readyForAction">Asked once a frame; without it the action runs at the next check.</param>
    /// <returns>Cancels the action.</returns>
    Action DispatchAction(Action action, ExecutionThread thread, Func<bool>? readyForAction);

    void CheckAllNow();
}
