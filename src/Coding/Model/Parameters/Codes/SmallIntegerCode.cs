/*
 * Offers 0 to 10 as items; MIN and MAX equal V0 and V10.
 */
namespace Programming;

internal enum SmallIntegerCode
{
    V0 = 0,
    V1 = 1,
    V2 = 2,
    V3 = 3,
    V4 = 4,
    V5 = 5,
    V6 = 6,
    V7 = 7,
    V8 = 8,
    V9 = 9,
    V10 = 10,
    MIN = 0,
    MAX = 10,
}
