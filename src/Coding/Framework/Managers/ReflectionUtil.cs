using System.Reflection;

namespace Modules.Common.Manager;

internal static class ReflectionUtil
{
    public static Assembly GetAssemblyFrom(Type type) => type.Assembly;

    /// <summary>Sorted by name, so that the order doesn't hang on how the assembly was compiled.</summary>
    public static IReadOnlyList<Type> GetExportedTypesFrom(Assembly assembly) =>
        assembly.GetExportedTypes().OrderBy(type => type.FullName, StringComparer.Ordinal).ToArray();

    public static bool IsTypeInterface(Type type) => type.IsInterface;

    public static bool IsTypeSubclassOf(Type type, Type baseType) => type.IsSubclassOf(baseType);

    public static bool IsTypeAssignableFrom(Type type, Type other) => type.IsAssignableFrom(other);
}
