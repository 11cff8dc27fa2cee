/*
 * Shorthands that wrap an action and its keys in one KeyEventJob and add it to the listener. The
 * owner given here is what RemoveJobsFor, StartListening and StopListening later find the job by.
 */
namespace Modules.Common.Input;

internal static class KeyboardInputListenerExtensions
{
    public static void AddKeyDownJob(this IKeyboardInputListener listener, object owner, Action onEvent, params KeyCode[] keyCodes) =>
        listener.AddKeyEventJobs(new KeyEventJob(owner, KeyEventType.OnKeyDown, keyCodes, onEvent));

    public static void AddKeyJob(this IKeyboardInputListener listener, object owner, Action onEvent, params KeyCode[] keyCodes) =>
        listener.AddKeyEventJobs(new KeyEventJob(owner, KeyEventType.OnKey, keyCodes, onEvent));

    public static void AddKeyUpJob(this IKeyboardInputListener listener, object owner, Action onEvent, params KeyCode[] keyCodes) =>
        listener.AddKeyEventJobs(new KeyEventJob(owner, KeyEventType.OnKeyUp, keyCodes, onEvent));
}
