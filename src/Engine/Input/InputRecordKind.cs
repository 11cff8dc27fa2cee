namespace Engine.Input;

public enum InputRecordKind
{
    MouseMoved,
    MousePressed,
    MouseReleased,
    MouseLost,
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
