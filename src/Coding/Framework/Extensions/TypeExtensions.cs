/*
 * Walks lazily from a type up its base classes: for string it yields String, then Object.
 */
namespace Modules.Common.Extensions;

internal static class TypeExtensions
{
    public static IEnumerable<Type> BaseTypesAndSelf(this Type type)
    {
        for (Type? current = type; current is not null; current = current.BaseType)
            yield return current;
    }
}
