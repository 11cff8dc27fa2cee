using Pivra;

namespace Modules.Common.Input;

internal static class ShortcutManager
{
    public const KeyCode ControlMeta = KeyCode.LeftControl;

    public enum KeyType
    {
        Up = 0,
        Down = 1,
        Continoues = 2,
    }

    /// <summary>Whether the key is in that state in this frame while the other one is held.</summary>
    public static bool IsMultiShortcutActive(KeyCode keycode, KeyType keyType, KeyCode metaKey)
    {
        var keyboard = App.World.Input.Keyboard;
        var isInState = keyType switch
        {
            KeyType.Up => keyboard.WentUp(keycode),
            KeyType.Down => keyboard.WentDown(keycode),
            KeyType.Continoues => keyboard.IsHeld(keycode),
            _ => throw new ArgumentOutOfRangeException(nameof(keyType)),
        };
        return isInState && keyboard.IsHeld(metaKey);
    }
}
