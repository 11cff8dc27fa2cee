/*
 * True only when the first number is strictly larger; equal numbers give false.
 */
namespace Programming.AtomicBlocks;

public sealed class GreaterThanOperatorValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => a > b);
