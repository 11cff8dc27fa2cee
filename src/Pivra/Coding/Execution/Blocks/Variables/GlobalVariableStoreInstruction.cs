/*
 * Stores the second parameter's raw value, not converted to a number here, under the global name
 * derived from the first.
 */
namespace Programming.AtomicBlocks;

public sealed class GlobalVariableStoreInstruction : SimpleInstruction
{
    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope) =>
        scope.GlobalVariableScope.SetValue(ProgramVariable.Name(parameters[0], scope), parameters[1].RawValue(scope));
}
