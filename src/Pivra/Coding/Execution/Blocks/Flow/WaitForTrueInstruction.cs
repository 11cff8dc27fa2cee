/*
 * Waits on a condition that is evaluated afresh at each call of the returned function.
 */
namespace Programming.AtomicBlocks;

public sealed class WaitForTrueInstruction : WaitInstruction
{
    protected override Func<bool> Readiness(IParameter parameter, IValueReadAccess scope) => () => parameter.BooleanValue(scope);
}
