namespace Programming.AtomicBlocks;

/// <summary>A value that programs and the host exchange, by its id and index.</summary>
public sealed class GetExecutionEnvironmentValueValue(IReadOnlyList<IParameter> operands) : TernaryOperatorValue(operands)
{
    protected override object? GetValue(IReadOnlyList<IParameter> operands, IValueReadAccess scope) =>
        scope.Environment.GetExecutionEnvironmentValue(operands[0].IntValue(scope), operands[1].IntValue(scope));
}
