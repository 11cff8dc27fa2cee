/*
 * Turns an SDL key event into a KeyCode in three steps: the table of named keys, then the
 * character typed with the modifiers held, then the key code that SDL reports. Characters share
 * their ASCII number with KeyCode, so only keys outside that range, and the keypad, need the
 * table.
 */
using Engine.Input;
using SDL;
using static SDL.SDL3;

namespace Engine.Windows;

/// <summary>Finds the engine's number of a key.</summary>
internal static class Keys
{
    /// <summary>
    /// Only modifiers that choose another character count. Ctrl and Alt are left out, so that they
    /// don't affect which key is found, and so is Caps Lock.
    /// </summary>
    private const SDL_Keymod TypingModifiers = SDL_Keymod.SDL_KMOD_SHIFT | SDL_Keymod.SDL_KMOD_MODE | SDL_Keymod.SDL_KMOD_LEVEL5;

    /// <summary>
    /// Keypad keys have entries of their own, which keeps them apart from the same digits and signs
    /// on the main keys. SDL numbers the keys listed here far above 127, so one that is missing,
    /// such as F13, ends as KeyCode.None.
    /// </summary>
    private static readonly Dictionary<SDL_Keycode, KeyCode> Named = new()
    {
        [SDL_Keycode.SDLK_KP_0] = KeyCode.Keypad0,
        [SDL_Keycode.SDLK_KP_1] = KeyCode.Keypad1,
        [SDL_Keycode.SDLK_KP_2] = KeyCode.Keypad2,
        [SDL_Keycode.SDLK_KP_3] = KeyCode.Keypad3,
        [SDL_Keycode.SDLK_KP_4] = KeyCode.Keypad4,
        [SDL_Keycode.SDLK_KP_5] = KeyCode.Keypad5,
        [SDL_Keycode.SDLK_KP_6] = KeyCode.Keypad6,
        [SDL_Keycode.SDLK_KP_7] = KeyCode.Keypad7,
        [SDL_Keycode.SDLK_KP_8] = KeyCode.Keypad8,
        [SDL_Keycode.SDLK_KP_9] = KeyCode.Keypad9,
        [SDL_Keycode.SDLK_KP_PERIOD] = KeyCode.KeypadPeriod,
        [SDL_Keycode.SDLK_KP_DIVIDE] = KeyCode.KeypadDivide,
        [SDL_Keycode.SDLK_KP_MULTIPLY] = KeyCode.KeypadMultiply,
        [SDL_Keycode.SDLK_KP_MINUS] = KeyCode.KeypadMinus,
        [SDL_Keycode.SDLK_KP_PLUS] = KeyCode.KeypadPlus,
        [SDL_Keycode.SDLK_KP_ENTER] = KeyCode.KeypadEnter,
        [SDL_Keycode.SDLK_KP_EQUALS] = KeyCode.KeypadEquals,
        [SDL_Keycode.SDLK_UP] = KeyCode.Up,
        [SDL_Keycode.SDLK_DOWN] = KeyCode.Down,
        [SDL_Keycode.SDLK_RIGHT] = KeyCode.Right,
        [SDL_Keycode.SDLK_LEFT] = KeyCode.Left,
        [SDL_Keycode.SDLK_INSERT] = KeyCode.Insert,
        [SDL_Keycode.SDLK_HOME] = KeyCode.Home,
        [SDL_Keycode.SDLK_END] = KeyCode.End,
        [SDL_Keycode.SDLK_PAGEUP] = KeyCode.PageUp,
        [SDL_Keycode.SDLK_PAGEDOWN] = KeyCode.PageDown,
        [SDL_Keycode.SDLK_F1] = KeyCode.F1,
        [SDL_Keycode.SDLK_F2] = KeyCode.F2,
        [SDL_Keycode.SDLK_F3] = KeyCode.F3,
        [SDL_Keycode.SDLK_F4] = KeyCode.F4,
        [SDL_Keycode.SDLK_F5] = KeyCode.F5,
        [SDL_Keycode.SDLK_F6] = KeyCode.F6,
        [SDL_Keycode.SDLK_F7] = KeyCode.F7,
        [SDL_Keycode.SDLK_F8] = KeyCode.F8,
        [SDL_Keycode.SDLK_F9] = KeyCode.F9,
        [SDL_Keycode.SDLK_F10] = KeyCode.F10,
        [SDL_Keycode.SDLK_F11] = KeyCode.F11,
        [SDL_Keycode.SDLK_F12] = KeyCode.F12,
        [SDL_Keycode.SDLK_RSHIFT] = KeyCode.RightShift,
        [SDL_Keycode.SDLK_LSHIFT] = KeyCode.LeftShift,
        [SDL_Keycode.SDLK_RCTRL] = KeyCode.RightControl,
        [SDL_Keycode.SDLK_LCTRL] = KeyCode.LeftControl,
        [SDL_Keycode.SDLK_RALT] = KeyCode.RightAlt,
        [SDL_Keycode.SDLK_LALT] = KeyCode.LeftAlt,
    };

    /// <summary>
    /// Its name, else what it types with the modifiers held, else what it is called: so that Ctrl and C copy on a
    /// keyboard that types Cyrillic.
    /// </summary>
    public static KeyCode Read(in SDL_KeyboardEvent pressed)
    {
        // This comes first because a keypad key may also type a character, which would hide that
        // it is on the keypad.
        if (Named.TryGetValue(pressed.key, out var named))
            return named;

        // The false asks for the character that the layout types, not for the code that SDL would
        // put in a key event. Shift and 1 on a US keyboard give "!", 33.
        var typed = SDL_GetKeyFromScancode(pressed.scancode, pressed.mod & TypingModifiers, false);
        // A Cyrillic "с" is 1089, beyond ASCII, so Character gives None and the event's own key
        // decides; if that is a Latin "c", the result is 99.
        return Character(typed) is var code && code != KeyCode.None ? code : Character(pressed.key);
    }

    /// <summary>
    /// Capitals become small letters, so that Shift doesn't change a letter's code: "A", 65, gives
    /// 97. Other numbers from 1 to 127 stay as they are, including control characters such as
    /// Escape, 27. Zero and everything above 127 give None.
    /// </summary>
    private static KeyCode Character(SDL_Keycode key) => (int)key switch
    {
        >= 'A' and <= 'Z' => (KeyCode)((int)key + ('a' - 'A')),
        > 0 and < 128 => (KeyCode)(int)key,
        _ => KeyCode.None,
    };
}
