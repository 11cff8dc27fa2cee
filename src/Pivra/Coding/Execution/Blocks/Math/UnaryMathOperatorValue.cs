/*
 * Turns a number into a function code and applies that function to a second number. The code is
 * rounded to a whole number first, halves away from zero, so 2.5 selects the same function as 3.
 */
namespace Programming.AtomicBlocks;

/// <summary>Applies the function of the first operand's number to the second. Angles are in degrees.</summary>
public class UnaryMathOperatorValue(IParameter function, IParameter operand)
    : OperatorValue(function, operand, static (code, x) => Calculate((UnaryMathOperationCode)Rounding.HalfAwayFromZero(code), x))
{
    /// <summary>
    /// Pi / 180. MathF works in radians, so sine, cosine and tangent scale their input: 30 becomes
    /// about 0.5236, whose sine is 0.5.
    /// </summary>
    private const float Deg2Rad = 0.017453292f;
    /// <summary>
    /// 180 / pi, applied to the results of the inverse functions: Asin(0.5) is about 0.5236, which
    /// becomes 30.
    /// </summary>
    private const float Rad2Deg = 57.29578f;

    /// <summary>
    /// Input outside a function's domain throws nothing: the root of -1 and the arcsine of 2 are
    /// NaN, as is the result for an unknown code.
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
