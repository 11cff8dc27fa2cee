/*
 * Gives the larger number; when the comparison fails, as with NaN, the second is returned.
 */
namespace Programming.AtomicBlocks;

public sealed class MaxValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => a > b ? a : b);
