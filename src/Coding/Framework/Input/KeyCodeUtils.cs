/*
 * Translates between digits and their keys in the top row and on the keypad, and names the keys
 * that raise or lower a value.
 */
using System.Globalization;

namespace Modules.Common.Input;

public static class KeyCodeUtils
{
    private const int FirstCodeBehindTopRow = 201;

    /// <summary>
    /// Adds 0 to 9 to each zero key, which makes twenty entries. This relies on the ten codes of a
    /// row following one another.
    /// </summary>
    private static readonly Dictionary<KeyCode, string> NumberKeyCodes = new[] { KeyCode.Digit0, KeyCode.Keypad0 }
        .SelectMany(zero => Enumerable.Range(0, 10).Select(digit => (Key: zero + digit, Text: digit.ToString(CultureInfo.InvariantCulture))))
        .ToDictionary(key => key.Key, key => key.Text);

    /// <summary>The digit's keys in the top row and on the keypad.</summary>
    public static KeyCode[] GetKeyCodesForIntegerString(string text)
    {
        // A text that is no integer already fails here with a FormatException; "12" gets past and
        // is refused below.
        var digit = int.Parse(text, CultureInfo.InvariantCulture);
        if (digit is < 0 or > 9)
            throw new ArgumentException("String integer is either below 0 or above 9.");

        return [KeyCode.Digit0 + digit, KeyCode.Keypad0 + digit];
    }

    public static KeyCode[] GetKeyCodesForIncrease() => [KeyCode.Plus, KeyCode.KeypadPlus, KeyCode.Right, KeyCode.Up];

    public static KeyCode[] GetKeyCodesForDecrease() => [KeyCode.Minus, KeyCode.KeypadMinus, KeyCode.Left, KeyCode.Down];

    /// <summary>All digit keys with the digits they type.</summary>
    public static IReadOnlyDictionary<KeyCode, string> GetNumberKeyCodes() => NumberKeyCodes;

    /// <summary>
    /// Expects a digit key and doesn't check it. The zero key of the code's own row is subtracted,
    /// so Digit7 and Keypad7 both give 7.
    /// </summary>
    public static int KeyCodeToInteger(KeyCode code) =>
        (int)code < FirstCodeBehindTopRow ? code - KeyCode.Digit0 : code - KeyCode.Keypad0;
}
