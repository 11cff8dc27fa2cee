namespace Programming.AtomicBlocks;

public sealed class LocalVariableFetchValue(IParameter number) : UnaryOperatorValue(number)
{
    protected override object? GetValue(IParameter operand, IValueReadAccess scope) =>
        scope.LocalVariableScope.GetValue(ProgramVariable.Name(operand, scope));
}

public sealed class LocalVariableStoreInstruction : SimpleInstruction
{
    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope) =>
        scope.LocalVariableScope.SetValue(ProgramVariable.Name(parameters[0], scope), parameters[1].RawValue(scope));
}

public class GlobalVariableFetchValue(IParameter number) : UnaryOperatorValue(number)
{
    protected virtual string VariablePrefix => ProgramVariable.Prefix;

    protected override object? GetValue(IParameter operand, IValueReadAccess scope) =>
        scope.GlobalVariableScope.GetValue(VariablePrefix + operand.IntValue(scope));
}

public sealed class GlobalVariableStoreInstruction : SimpleInstruction
{
    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope) =>
        scope.GlobalVariableScope.SetValue(ProgramVariable.Name(parameters[0], scope), parameters[1].RawValue(scope));
}
