/*
 * Reads a global variable by its number, under a name made of a prefix and that number.
 */
namespace Programming.AtomicBlocks;

public class GlobalVariableFetchValue(IParameter number) : UnaryOperatorValue(number)
{
    /// <summary>
    /// A subclass can override this to read variables stored under another prefix.
    /// </summary>
    protected virtual string VariablePrefix => ProgramVariable.Prefix;

    protected override object? GetValue(IParameter operand, IValueReadAccess scope) =>
        scope.GlobalVariableScope.GetValue(VariablePrefix + operand.IntValue(scope));
}
