/*
 * Stores and fetches program variables in the scope's local or global store. The name is a prefix
 * and the variable's number, so number 3 is v3, and both sides must build it alike to meet.
 */
namespace Programming.AtomicBlocks;

internal sealed class LocalVariableFetchValue(IParameter number) : UnaryOperatorValue(number)
{
    protected override object? GetValue(IParameter operand, IValueReadAccess scope) =>
        scope.LocalVariableScope.GetValue(ProgramVariable.Name(operand, scope));
}

internal sealed class LocalVariableStoreInstruction : SimpleInstruction
{
    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope) =>
        scope.LocalVariableScope.SetValue(ProgramVariable.Name(parameters[0], scope), parameters[1].RawValue(scope));
}

internal class GlobalVariableFetchValue(IParameter number) : UnaryOperatorValue(number)
{
    /// <summary>
    /// A subclass with another prefix reads a separate set of names in the same global store: with
    /// "e", number 3 is e3 and not v3.
    /// </summary>
    protected virtual string VariablePrefix => ProgramVariable.Prefix;

    protected override object? GetValue(IParameter operand, IValueReadAccess scope) =>
        scope.GlobalVariableScope.GetValue(VariablePrefix + operand.IntValue(scope));
}

internal sealed class GlobalVariableStoreInstruction : SimpleInstruction
{
    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope) =>
        scope.GlobalVariableScope.SetValue(ProgramVariable.Name(parameters[0], scope), parameters[1].RawValue(scope));
}
