/*
 * Numbers the one-operand functions in groups: rounding and Abs from 0, powers and logarithms from
 * 10, trigonometry from 20.
 */
namespace Programming;

internal enum UnaryMathOperationCode
{
    Round = 0,
    Floor = 1,
    Ceil = 2,
    Abs = 3,
    SquareRoot = 10,
    Square = 11,
    Exp = 12,
    Log10 = 13,
    LogE = 14,
    Sin = 20,
    Cos = 21,
    Tan = 22,
    Asin = 23,
    Acos = 24,
    Atan = 25,
    Rad2Deg = 26,
}
