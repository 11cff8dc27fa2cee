/*
 * Gives three kinds of value explicit numbers, which reordering the members leaves unchanged.
 */
namespace Programming.Persistence;

public enum PDataType
{
    Bool = 0,
    Num = 1,
    Str = 2,
}
