namespace Programming.AtomicBlocks;

/// <summary>The result has the sign of the first number.</summary>
public sealed class ModuloValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => a % b);
