using System.Globalization;
using System.Reflection;

namespace Engine.Platform;

/// <summary>An object of the device's own runtime, or a class with its static members. Members go by name.</summary>
public sealed class NativeObject(object target)
{
    private const BindingFlags Members = BindingFlags.Public | BindingFlags.Instance | BindingFlags.IgnoreCase | BindingFlags.DoNotWrapExceptions;

    /// <summary>The plain object behind it.</summary>
    public object Target => target;

    public void Call(string method, params object?[] arguments) => Invoke(method, BindingFlags.InvokeMethod, arguments);

    /// <typeparam name="T"><see cref="NativeObject"/> when more is to be called on the result.</typeparam>
    public T Call<T>(string method, params object?[] arguments) => As<T>(Invoke(method, BindingFlags.InvokeMethod, arguments));

    public T Get<T>(string field) => As<T>(Invoke(field, BindingFlags.GetField | BindingFlags.GetProperty, []));

    private static T As<T>(object? result) =>
        typeof(T) == typeof(NativeObject) && result is not (null or NativeObject) ? (T)(object)new NativeObject(result) : (T)result!;

    private object? Invoke(string member, BindingFlags kind, object?[] arguments)
    {
        var plain = Array.ConvertAll(arguments, argument => argument is NativeObject native ? native.Target : argument);
        return target.GetType().InvokeMember(member, Members | kind, binder: null, target, plain, CultureInfo.InvariantCulture);
    }
}
