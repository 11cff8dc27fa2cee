/*
 * Asks TimerHelper at each evaluation, so every read gives the scope's current timer value.
 */
namespace Programming.AtomicBlocks;

public sealed class TimerReadValue : AbstractValueProvider
{
    public override object GetValue(IValueReadAccess scope) => TimerHelper.GetTimerValue(scope);
}
