/*
 * Completes at once if the readiness test already passes; otherwise hands the test to the
 * dispatcher and completes when it holds or the thread is interrupted.
 */
namespace Programming.AtomicBlocks;

/// <summary>Base of the blocks that wait for something. It is looked for once a frame.</summary>
internal abstract class WaitInstruction : IInstructionInterpreter
{
    public void Execute(IInstructionBlock instruction, ExecutionThread thread, Action completionAction)
    {
        // Called once per execution, so a test can capture its starting point here.
        var isReady = Readiness(instruction.FirstParameter, thread.Scope);
        if (isReady())
        {
            completionAction();
            return;
        }

        // Keeps the block from completing twice, since the dispatcher and an interruption both
        // lead to Finish.
        var isOver = false;
        Action? cancel = null;
        cancel = thread.Scope.Environment.Dispatcher.DispatchAction(Finish, thread, isReady);
        thread.RegisterInterruptionListener(GiveUp);

        void Finish()
        {
            if (isOver)
                return;

            isOver = true;
            thread.UnregisterInterruptionListener(GiveUp);
            completionAction();
        }

        void GiveUp()
        {
            cancel?.Invoke();
            Finish();
        }
    }

    protected abstract Func<bool> Readiness(IParameter parameter, IValueReadAccess scope);
}
