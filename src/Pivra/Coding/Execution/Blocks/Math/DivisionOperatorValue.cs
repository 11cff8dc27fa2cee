/*
 * Divides without a check for zero: 1 / 0 gives infinity and 0 / 0 NaN.
 */
namespace Programming.AtomicBlocks;

public sealed class DivisionOperatorValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => a / b);
