namespace Programming.AtomicBlocks;

/// <summary>A value that programs and the host exchange, by its id and index.</summary>
internal sealed class GetExecutionEnvironmentValueValue(IReadOnlyList<IParameter> operands) : TernaryOperatorValue(operands)
{
    protected override object? GetValue(IReadOnlyList<IParameter> operands, IValueReadAccess scope) =>
        scope.Environment.GetExecutionEnvironmentValue(operands[0].IntValue(scope), operands[1].IntValue(scope));
}

/// <summary>Sets a value that programs and the host exchange, by its id and index.</summary>
internal sealed class SetExecutionEnvironmentValueInstruction : SimpleInstruction
{
    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope) =>
        scope.Environment.SetExecutionEnvironmentValueFromZIB(
            parameters[0].IntValue(scope), parameters[1].IntValue(scope), parameters[2].NumberValue(scope));
}
