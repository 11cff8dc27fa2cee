/*
 * Numbers single ports from 0, pairs from 4, the rest below zero.
 */
namespace Programming;

internal enum HubPortCode : sbyte
{
    UNKNOWN = -2,
    Internal = -1,
    A = 0,
    B = 1,
    C = 2,
    D = 3,
    AB = 4,
    CD = 5,
}
