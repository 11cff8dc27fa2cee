/*
 * Reads a variable from the local scope, naming it with the same helper as
 * LocalVariableStoreInstruction, so both must keep using it.
 */
namespace Programming.AtomicBlocks;

public sealed class LocalVariableFetchValue(IParameter number) : UnaryOperatorValue(number)
{
    protected override object? GetValue(IParameter operand, IValueReadAccess scope) =>
        scope.LocalVariableScope.GetValue(ProgramVariable.Name(operand, scope));
}
