/*
 * Turns the keyboard's state into events: CheckForInput asks about one key and raises down, held
 * and up in this order, so one call may raise several.
 */
namespace Modules.Common.Input;

internal sealed class EngineInputBroker(Keyboard keyboard) : IInputBroker
{
    public event Action<KeyCode>? OnKeyDown;

    public event Action<KeyCode>? OnKey;

    public event Action<KeyCode>? OnKeyUp;

    public void CheckForInput(KeyCode keyCode)
    {
        if (keyboard.WentDown(keyCode))
            OnKeyDown?.Invoke(keyCode);
        if (keyboard.IsHeld(keyCode))
            OnKey?.Invoke(keyCode);
        if (keyboard.WentUp(keyCode))
            OnKeyUp?.Invoke(keyCode);
    }
}
