namespace Programming.AtomicBlocks;

/// <summary>In radians.</summary>
public sealed class Atan2Value(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => MathF.Atan2(a, b));
