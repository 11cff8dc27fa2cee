/*
 * Maps physical keys to the editing methods of a NumberPadAdorner, past the pad's buttons and so
 * past their host actions.
 */
using Modules.Common.Input;

namespace Programming;

/// <summary>Lets the keyboard type into a number pad. The host doesn't hear of that.</summary>
internal static class NumberPadKeyboardListener
{
    /// <summary>
    /// The pad gives these lists to its own buttons too, so that they move with the keys.
    /// </summary>
    public static readonly KeyCode[] MinusKeys = [KeyCode.Minus, KeyCode.KeypadMinus];
    public static readonly KeyCode[] PlusKeys = [KeyCode.Plus, KeyCode.KeypadPlus];
    public static readonly KeyCode[] SeparatorKeys = [KeyCode.Comma, KeyCode.Period, KeyCode.KeypadPeriod];

    public static void Connect(NumberPadAdorner numPad, IKeyboardInputListener keyboard)
    {
        keyboard.AddKeyDownJob(numPad, numPad.SetNegative, MinusKeys);
        keyboard.AddKeyDownJob(numPad, numPad.SetPositive, PlusKeys);
        keyboard.AddKeyDownJob(numPad, numPad.OnBackspaceButtonClicked, KeyCode.Backspace);
        // Comma and period both type the separator of the current culture.
        keyboard.AddKeyDownJob(numPad, () => numPad.AppendString(NumberPadAdorner.DecimalSeparator), SeparatorKeys);
        foreach (var (key, digit) in KeyCodeUtils.GetNumberKeyCodes())
            keyboard.AddKeyDownJob(numPad, () => numPad.AppendString(digit), key);
    }
}
