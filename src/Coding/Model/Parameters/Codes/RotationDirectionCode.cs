/*
 * Numbers the ways to turn: the shortest, or one fixed direction.
 */
namespace Programming;

internal enum RotationDirectionCode
{
    Shortest = 0,
    Positive = 1,
    Negative = 2,
}
