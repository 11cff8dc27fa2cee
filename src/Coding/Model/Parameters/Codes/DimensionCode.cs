/*
 * Numbers the three axes from 0, in the order X, Y, Z.
 */
namespace Programming;

internal enum DimensionCode
{
    X = 0,
    Y = 1,
    Z = 2,
}
