namespace Engine.Input;

public enum InputRecordKind
{
    MouseMoved,
    MousePressed,
    MouseReleased,
    MouseLeft,
    WheelTurned,
    TrackpadPinched,
    FingerDown,
    FingerMoved,
    FingerUp,
    FingerLost,
    KeyPressed,
    KeyReleased,
    TextTyped,
    TextComposed,
}
