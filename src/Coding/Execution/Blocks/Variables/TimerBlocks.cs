/*
 * Starts, reads and stops a timer through TimerHelper. The blocks hold no timer state themselves
 * but pass on the scope they run in with each call.
 */
namespace Programming.AtomicBlocks;

internal sealed class TimerPresetInstruction : SimpleInstruction
{
    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope) =>
        TimerHelper.StartTimer(parameters[0].NumberValue(scope), scope);
}

internal sealed class TimerReadValue : AbstractValueProvider
{
    public override object GetValue(IValueReadAccess scope) => TimerHelper.GetTimerValue(scope);
}

internal sealed class TimerStopInstruction : SimpleInstruction
{
    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope) =>
        TimerHelper.StopTimer(scope);
}
