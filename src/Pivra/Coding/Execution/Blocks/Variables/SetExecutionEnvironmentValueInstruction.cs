namespace Programming.AtomicBlocks;

/// <summary>Sets a value that programs and the host exchange, by its id and index.</summary>
public sealed class SetExecutionEnvironmentValueInstruction : SimpleInstruction
{
    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope) =>
        scope.Environment.SetExecutionEnvironmentValueFromZIB(
            parameters[0].IntValue(scope), parameters[1].IntValue(scope), parameters[2].NumberValue(scope));
}
