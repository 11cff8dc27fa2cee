namespace Modules.Common.Input;

internal interface IInputBroker
{
    event Action<KeyCode>? OnKeyDown;

    event Action<KeyCode>? OnKey;

    event Action<KeyCode>? OnKeyUp;

    /// <summary>Raises the events that hold for the key in this frame.</summary>
    void CheckForInput(KeyCode keyCode);
}
