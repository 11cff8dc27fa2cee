/*
 * Multiplies the two operands' numbers; a product too large for a float becomes infinity.
 */
namespace Programming.AtomicBlocks;

public sealed class MultiplyOperatorValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => a * b);
