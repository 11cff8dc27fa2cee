/*
 * Lets callers raise a callback without a null check, for up to four arguments. As extensions they
 * can be called on null, which does nothing. The delegate arrives as a parameter, so handlers
 * removed meanwhile don't affect the call under way.
 */
namespace Modules.Common.Extensions;

/// <summary>Calls a callback when it is set.</summary>
public static class ActionExtensions
{
    public static void RaiseEvent(this Action? action) => action?.Invoke();

    public static void RaiseEvent<T>(this Action<T>? action, T argument) => action?.Invoke(argument);

    public static void RaiseEvent<T1, T2>(this Action<T1, T2>? action, T1 first, T2 second) => action?.Invoke(first, second);

    public static void RaiseEvent<T1, T2, T3>(this Action<T1, T2, T3>? action, T1 first, T2 second, T3 third) =>
        action?.Invoke(first, second, third);

    public static void RaiseEvent<T1, T2, T3, T4>(this Action<T1, T2, T3, T4>? action, T1 first, T2 second, T3 third, T4 fourth) =>
        action?.Invoke(first, second, third, fourth);
}
