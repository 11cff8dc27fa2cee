namespace Programming.AtomicBlocks;

public sealed class TimerPresetInstruction : SimpleInstruction
{
    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope) =>
        TimerHelper.StartTimer(parameters[0].NumberValue(scope), scope);
}

public sealed class TimerReadValue : AbstractValueProvider
{
    public override object GetValue(IValueReadAccess scope) => TimerHelper.GetTimerValue(scope);
}

public sealed class TimerStopInstruction : SimpleInstruction
{
    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope) =>
        TimerHelper.StopTimer(scope);
}
