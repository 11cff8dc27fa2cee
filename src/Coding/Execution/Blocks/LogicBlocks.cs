/*
 * Comparisons and truth operators, all but negation written as a function of two numbers that
 * OperatorValue is given. And and Or test the sum: 1 + 0 gives 1, enough for Or but not for And.
 */
using Modules.Common.Extensions;

namespace Programming.AtomicBlocks;

/// <summary>A truth value counts 1 or 0.</summary>
internal sealed class AndOperatorValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => a + b >= 2);

/// <summary>
/// Approximate, so that small rounding errors of floats don't make results differ.
/// </summary>
internal sealed class EqualOperatorValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => a.Approximately(b));

internal sealed class GreaterThanOperatorValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => a > b);

internal sealed class LessThanOperatorValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => a < b);

internal sealed class NegateValue(IParameter operand) : UnaryOperatorValue(operand)
{
    protected override object GetValue(IParameter operand, IValueReadAccess scope) => !operand.BooleanValue(scope);
}

/// <summary>
/// Negates the same approximate test, so that exactly one of the two holds for a pair.
/// </summary>
internal sealed class NotEqualOperatorValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => !a.Approximately(b));

/// <summary>A truth value counts 1 or 0.</summary>
internal sealed class OrOperatorValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => a + b >= 1);
