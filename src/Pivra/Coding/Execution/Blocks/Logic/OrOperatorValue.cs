namespace Programming.AtomicBlocks;

/// <summary>A truth value counts 1 or 0.</summary>
public sealed class OrOperatorValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => a + b >= 1);
