/*
 * Raises the first number to the second; a negative base with a fractional exponent gives NaN.
 */
namespace Programming.AtomicBlocks;

public sealed class ExponentValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => MathF.Pow(a, b));
