/*
 * Translates one SDL event at a time into an InputRecord and keeps no state between events. Mouse
 * places go through the window's ToPixels, finger places through Place, and pressed keys through
 * Keys.Read. What no case matches gives null, which the caller has to expect.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Input;
using SDL;

namespace Engine.Windows;

/// <summary>Tells in the engine's terms what the desktop reports.</summary>
internal static unsafe class InputReader
{
    /// <returns>Null for what has no part in a world.</returns>
    public static InputRecord? Read(in SDL_Event happened, NativeWindow window)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                return InputRecord.MouseMoved(window.ToPixels(happened.motion.x, happened.motion.y));
            // Other buttons fail the condition here and at the release, and so end in the default
            // case as null.
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when happened.button.Button == SDLButton.SDL_BUTTON_LEFT:
                return InputRecord.MousePressed(window.ToPixels(happened.button.x, happened.button.y));
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when happened.button.Button == SDLButton.SDL_BUTTON_LEFT:
                return InputRecord.MouseReleased(window.ToPixels(happened.button.x, happened.button.y));
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE:
                return InputRecord.MouseLeft();
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                return InputRecord.WheelTurned(new(happened.wheel.x, happened.wheel.y));
            case SDL_EventType.SDL_EVENT_PINCH_UPDATE:
                return InputRecord.TrackpadPinched(happened.pinch.scale);
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                // The finger's number ties its records together, so all finger cases cast it
                // alike. Place turns y over: in a window 600 pixels high, SDL's 0 at the top
                // becomes 599, and its 1 at the bottom becomes 0.
                return InputRecord.FingerDown((long)happened.tfinger.fingerID, Place(happened.tfinger, window));
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                return InputRecord.FingerMoved((long)happened.tfinger.fingerID, Place(happened.tfinger, window));
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                return InputRecord.FingerUp((long)happened.tfinger.fingerID, Place(happened.tfinger, window));
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                // A cancelled finger carries no place, unlike one that was lifted.
                return InputRecord.FingerLost((long)happened.tfinger.fingerID);
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                // The scancode stands for the physical key and is the same at press and release,
                // while the key code may change with the modifiers held. Held keys come again,
                // marked as repeats.
                return InputRecord.KeyPressed(Keys.Read(happened.key), (long)happened.key.scancode, happened.key.repeat);
            case SDL_EventType.SDL_EVENT_KEY_UP:
                // Only the scancode is told, so a release has to be matched with its press by that
                // number.
                return InputRecord.KeyReleased((long)happened.key.scancode);
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                // SDL owns the UTF-8 text behind the pointer, so it is copied into a string here;
                // a null pointer becomes "".
                return InputRecord.TextTyped(Marshal.PtrToStringUTF8((nint)happened.text.text) ?? "");
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                // This text is still being composed with an input method and may change or vanish
                // before it arrives as typed.
                return InputRecord.TextComposed(Marshal.PtrToStringUTF8((nint)happened.edit.text) ?? "");
            default:
                return null;
        }
    }

    /// <summary>SDL counts from the first pixel's 0 to the last one's 1.</summary>
    private static Vector2 Place(in SDL_TouchFingerEvent finger, NativeWindow window) =>
        new(finger.x * (window.Width - 1), (1 - finger.y) * (window.Height - 1));
}
