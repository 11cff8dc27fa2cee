/*
 * Stores the second parameter's raw value in the local scope, so a global variable of the same
 * number is a separate one.
 */
namespace Programming.AtomicBlocks;

public sealed class LocalVariableStoreInstruction : SimpleInstruction
{
    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope) =>
        scope.LocalVariableScope.SetValue(ProgramVariable.Name(parameters[0], scope), parameters[1].RawValue(scope));
}
