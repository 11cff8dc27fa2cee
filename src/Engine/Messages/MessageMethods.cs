/*
 * Turns a class and a method name into a delegate that MessageQueue can call with a text. Find
 * looks in a shared cache first; on a miss it searches the class by reflection and lets Bind make
 * the delegate, so later messages skip the search.
 */
using System.Collections.Concurrent;
using System.Reflection;
using Engine.Objects;

namespace Engine.Messages;

/// <summary>Finds the methods that messages name, once per component class.</summary>
internal static class MessageMethods
{
    /// <summary>
    /// A null is kept too, so a class without the method is searched only once.
    /// </summary>
    private static readonly ConcurrentDictionary<(Type Component, string Method), Action<Component, string>?> Known = new();

    /// <returns>Null when the class has no such method with one text.</returns>
    public static Action<Component, string>? Find(Component receiver, string method) =>
        Known.GetOrAdd((receiver.GetType(), method), static key => Find(key.Component, key.Method));

    private static Action<Component, string>? Find(Type component, string method)
    {
        const BindingFlags any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        if (component.GetMethod(method, any, [typeof(string)]) is not { } found)
            return null;

        // The declaring class may be a base of the component's own; Bind needs it as its type
        // argument.
        var bind = typeof(MessageMethods).GetMethod(nameof(Bind), BindingFlags.Static | BindingFlags.NonPublic)!.MakeGenericMethod(found.DeclaringType!);
        return (Action<Component, string>)bind.Invoke(null, [found])!;
    }

    private static Action<Component, string> Bind<T>(MethodInfo method) where T : Component
    {
        // The receiver is the delegate's first argument, so one delegate serves every instance of
        // the class.
        var call = method.CreateDelegate<Action<T, string>>();
        return (component, text) => call((T)component, text);
    }
}
