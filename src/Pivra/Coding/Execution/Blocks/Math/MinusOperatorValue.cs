/*
 * Subtracts the second number from the first, so operand order matters: 2 and 5 give -3.
 */
namespace Programming.AtomicBlocks;

public sealed class MinusOperatorValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => a - b);
