/*
 * Creates a class of this assembly from its full name, using its public parameterless constructor;
 * an unknown name throws.
 */
namespace Kivo.Core.Native;

public static class NativeUtils
{
    public static T CreateType<T>(string typeName)
    {
        var module = typeof(NativeUtils).Assembly;
        return (T)(module.CreateInstance(typeName) ?? throw new TypeLoadException($"Failed to find '{typeName}' in '{module.GetName().Name}'."));
    }
}
