/*
 * True only when the first number is strictly smaller; equal numbers give false.
 */
namespace Programming.AtomicBlocks;

public sealed class LessThanOperatorValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => a < b);
