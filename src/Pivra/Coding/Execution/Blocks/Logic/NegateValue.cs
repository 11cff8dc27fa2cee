/*
 * Reads its operand as a truth value at each evaluation and returns the opposite.
 */
namespace Programming.AtomicBlocks;

public sealed class NegateValue(IParameter operand) : UnaryOperatorValue(operand)
{
    protected override object GetValue(IParameter operand, IValueReadAccess scope) => !operand.BooleanValue(scope);
}
