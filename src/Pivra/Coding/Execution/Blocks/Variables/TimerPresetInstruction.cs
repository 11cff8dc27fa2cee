/*
 * Reads the first parameter as a number and starts the timer of the given scope with it, through
 * TimerHelper.
 */
namespace Programming.AtomicBlocks;

public sealed class TimerPresetInstruction : SimpleInstruction
{
    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope) =>
        TimerHelper.StartTimer(parameters[0].NumberValue(scope), scope);
}
