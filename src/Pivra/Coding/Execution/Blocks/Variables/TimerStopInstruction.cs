/*
 * Stops the timer through TimerHelper; only the scope matters, and the parameters go unread.
 */
namespace Programming.AtomicBlocks;

public sealed class TimerStopInstruction : SimpleInstruction
{
    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope) =>
        TimerHelper.StopTimer(scope);
}
