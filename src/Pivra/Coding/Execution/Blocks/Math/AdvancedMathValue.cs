/*
 * Adds nothing to its base, which picks the function by the first operand's number.
 */
namespace Programming.AtomicBlocks;

public sealed class AdvancedMathValue(IParameter function, IParameter operand) : UnaryMathOperatorValue(function, operand);
