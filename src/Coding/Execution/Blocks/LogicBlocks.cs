using Modules.Common.Extensions;

namespace Programming.AtomicBlocks;

/// <summary>A truth value counts 1 or 0.</summary>
public sealed class AndOperatorValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => a + b >= 2);

public sealed class EqualOperatorValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => a.Approximately(b));

public sealed class GreaterThanOperatorValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => a > b);

public sealed class LessThanOperatorValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => a < b);

public sealed class NegateValue(IParameter operand) : UnaryOperatorValue(operand)
{
    protected override object GetValue(IParameter operand, IValueReadAccess scope) => !operand.BooleanValue(scope);
}

public sealed class NotEqualOperatorValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => !a.Approximately(b));

/// <summary>A truth value counts 1 or 0.</summary>
public sealed class OrOperatorValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => a + b >= 1);
