/*
 * Adds the two operands as numbers, so it doesn't join texts: 2 and 3 give 5.
 */
namespace Programming.AtomicBlocks;

public sealed class PlusOperatorValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => a + b);
