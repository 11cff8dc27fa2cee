/*
 * Arithmetic on the operands of a block. Values with two operands give OperatorValue a static
 * function of two floats, ClampValue reads its three operands itself, and UnaryMathOperatorValue
 * uses its first operand to choose the function for its second. The float functions don't throw on
 * input outside their domain but return infinity or NaN.
 */
using Pivra;

namespace Programming.AtomicBlocks;

/// <summary>
/// Adds nothing to its base: the first operand's number chooses the function.
/// </summary>
internal sealed class AdvancedMathValue(IParameter function, IParameter operand) : UnaryMathOperatorValue(function, operand);

/// <summary>In radians.</summary>
internal sealed class Atan2Value(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => MathF.Atan2(a, b));

/// <summary>Limits a number to the range between two whole ones, whichever of them is the larger.</summary>
internal sealed class ClampValue(IReadOnlyList<IParameter> operands) : TernaryOperatorValue(operands)
{
    protected override object GetValue(IReadOnlyList<IParameter> operands, IValueReadAccess scope)
    {
        var value = operands[0].NumberValue(scope);
        // The bounds are read as whole numbers and sorted below, because Math.Clamp throws when
        // the minimum exceeds the maximum. Value 12 with bounds 10 and 0 gives 10.
        var bound = operands[1].IntValue(scope);
        var otherBound = operands[2].IntValue(scope);
        return Math.Clamp(value, Math.Min(bound, otherBound), Math.Max(bound, otherBound));
    }
}

/// <summary>
/// Float division: 1 / 0 gives infinity and 0 / 0 gives NaN.
/// </summary>
internal sealed class DivisionOperatorValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => a / b);

/// <summary>
/// A negative base with a fractional exponent gives NaN.
/// </summary>
internal sealed class ExponentValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => MathF.Pow(a, b));

/// <summary>
/// If either number is NaN the comparison is false, and b is the result.
/// </summary>
internal sealed class MaxValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => a > b ? a : b);

internal sealed class MinValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => a < b ? a : b);

internal sealed class MinusOperatorValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => a - b);

/// <summary>The result has the sign of the first number.</summary>
internal sealed class ModuloValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => a % b);

internal sealed class MultiplyOperatorValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => a * b);

internal sealed class PlusOperatorValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => a + b);

/// <summary>A whole number between two others, both included.</summary>
internal sealed class RandomOperatorValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => Draw(Rounding.HalfAwayFromZero(a), Rounding.HalfAwayFromZero(b)))
{
    /// <summary>
    /// Sorted because NextInt64 needs the smaller bound first; the + 1 is there because it excludes
    /// the upper one. So 6 and 1 draw from 1 to 6. Counting in long keeps the + 1 from overflowing
    /// at the largest int.
    /// </summary>
    private static int Draw(long a, long b) => (int)App.World.Random.NextInt64(Math.Min(a, b), Math.Max(a, b) + 1);
}

/// <summary>Applies the function of the first operand's number to the second. Angles are in degrees.</summary>
internal class UnaryMathOperatorValue(IParameter function, IParameter operand)
    : OperatorValue(function, operand, static (code, x) => Calculate((UnaryMathOperationCode)Rounding.HalfAwayFromZero(code), x))
{
    private const float Deg2Rad = 0.017453292f;
    private const float Rad2Deg = 57.29578f;

    /// <summary>
    /// Sin, Cos and Tan convert x to radians before the call, the inverse functions convert their
    /// result to degrees after it: Asin of 1 gives about 90. A code without a case gives NaN.
    /// </summary>
    private static float Calculate(UnaryMathOperationCode function, float x) => function switch
    {
        UnaryMathOperationCode.Round => Parameter.Round(x),
        UnaryMathOperationCode.Floor => MathF.Floor(x),
        UnaryMathOperationCode.Ceil => MathF.Ceiling(x),
        UnaryMathOperationCode.Abs => MathF.Abs(x),
        UnaryMathOperationCode.SquareRoot => MathF.Sqrt(x),
        UnaryMathOperationCode.Square => x * x,
        UnaryMathOperationCode.Exp => MathF.Exp(x),
        UnaryMathOperationCode.Log10 => MathF.Log10(x),
        UnaryMathOperationCode.LogE => MathF.Log(x),
        UnaryMathOperationCode.Sin => MathF.Sin(x * Deg2Rad),
        UnaryMathOperationCode.Cos => MathF.Cos(x * Deg2Rad),
        UnaryMathOperationCode.Tan => MathF.Tan(x * Deg2Rad),
        UnaryMathOperationCode.Asin => MathF.Asin(x) * Rad2Deg,
        UnaryMathOperationCode.Acos => MathF.Acos(x) * Rad2Deg,
        UnaryMathOperationCode.Atan => MathF.Atan(x) * Rad2Deg,
        UnaryMathOperationCode.Rad2Deg => x * Rad2Deg,
        _ => float.NaN,
    };
}
