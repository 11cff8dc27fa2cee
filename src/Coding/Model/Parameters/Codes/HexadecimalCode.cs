/*
 * Names the values 0 to 15 by hexadecimal digit; MIN and MAX equal x0 and xF.
 */
namespace Programming;

internal enum HexadecimalCode
{
    x0 = 0,
    x1 = 1,
    x2 = 2,
    x3 = 3,
    x4 = 4,
    x5 = 5,
    x6 = 6,
    x7 = 7,
    x8 = 8,
    x9 = 9,
    xA = 10,
    xB = 11,
    xC = 12,
    xD = 13,
    xE = 14,
    xF = 15,
    MIN = 0,
    MAX = 15,
}
