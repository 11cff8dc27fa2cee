/*
 * Types into the number pad, by its own keys and by the keyboard, and checks what the literal
 * shows against what the parameter takes. Each test opens the pad on a fresh block, enters keys
 * one by one and closes it with Enter or Escape. Until then only the text changes. The last test
 * has the host lock the pad down to some of its keys, using the item rectangles that were reported
 * when it opened.
 */
using System.Globalization;
using Engine.Input;
using Programming;

namespace Coding.Tests.Editors;

public sealed class NumberPadTests : EditorTest
{
    /// <param name="keys">Of the pad; "&lt;" is backspace.</param>
    [Theory]
    [InlineData("3", "3", 3)]
    [InlineData("005", "5", 5)]
    [InlineData(".5", "0.5", 0.5f)]
    [InlineData("1.2.3", "1.23", 1.23f)]
    [InlineData("9999.999", "9999.99", 9999.99f)]
    [InlineData("99999", "9999", 9999)]
    [InlineData(".000001", "0.00000", 0)]
    [InlineData("12±", "-12", -12)]
    [InlineData("±", "-", 0)]
    [InlineData("±4<<7", "7", 7)]
    [InlineData("123<", "12", 12)]
    [InlineData("<", "", 0)]
    public void What_is_typed_shows_at_once_and_counts_at_the_end(string keys, string shown, float committed)
    {
        // The first key replaces the 42 instead of adding to it, and a first backspace empties it,
        // which counts as 0. In "±4<<7" the text goes "-", "-4", "-", "" and "7". The cases keep
        // to four digits before the point and six in all, so 9999.999 loses its last 9.
        EditValue(BlockWith(ValueFlavourType.Plain, value: 42));
        foreach (var key in keys)
            World.Tap(key == '<' ? "Header/Backspace" : "Key " + key);
        Assert.Equal((shown, 42), (Literal.DisplayText.Text, Number));

        World.Strike(KeyCode.Enter);
        // However many keys were typed, the whole edit makes one step.
        Assert.Equal((committed, null, (1, 0)), (Number, InteractionLifespan.CurrentInteraction, Steps));
    }

    [Theory]
    [InlineData("en-US", "-1.5", KeyCode.Minus, KeyCode.KeypadMinus, KeyCode.Digit1, KeyCode.Comma, KeyCode.Keypad5)]
    [InlineData("de-DE", "1,5", KeyCode.Minus, KeyCode.Digit1, KeyCode.Period, KeyCode.Period, KeyCode.Digit5, KeyCode.Plus)]
    [InlineData("en-US", "12", KeyCode.Digit1, KeyCode.Digit2, KeyCode.Digit3, KeyCode.Backspace, KeyCode.Tab)]
    public void The_keyboard_types_in_the_way_of_the_culture(string culture, string shown, params KeyCode[] keys)
    {
        // Set before the pad opens, so that the pad works under this culture from the start.
        CultureInfo.CurrentCulture = new CultureInfo(culture);
        EditValue(BlockWith(ValueFlavourType.Plain));
        // Comma and Period both type the culture's own separator, and a second one is ignored. A
        // repeated minus does not cancel the first, but Plus removes it. Tab does not turn to
        // another editor here, as UseNumpad stays false.
        foreach (var key in keys)
            World.Strike(key);
        Assert.Equal((shown, false), (Literal.DisplayText.Text, PlayerOptions.UseNumpad));

        World.Strike(KeyCode.KeypadEnter);
        // Parse goes by the current culture too, so "1,5" is read as 1.5 under de-DE.
        Assert.Equal(float.Parse(shown), Number);
    }

    [Theory]
    [InlineData("he-IL")]
    [InlineData("fa-IR")]
    public void A_typed_minus_counts_in_a_language_that_writes_another(string culture)
    {
        CultureInfo.CurrentCulture = new CultureInfo(culture);
        EditValue(BlockWith(ValueFlavourType.Plain));

        // The sign key comes after the digit, so it must change the 5 already typed. Reading the
        // text back has to understand the sign that the pad wrote, whatever sign the culture uses.
        World.Tap("Key 5");
        World.Tap("Key ±");
        World.Strike(KeyCode.Enter);

        Assert.Equal(-5, Number);
    }

    [Theory]
    [InlineData("150", 100)]
    [InlineData("±5", 0)]
    public void What_is_out_of_range_turns_red_and_ends_at_the_limit(string keys, float committed)
    {
        // Without this the percentage would open with its slider, and there would be no keys to
        // tap.
        PlayerOptions.UseNumpad = true;
        EditValue(BlockWith(ValueFlavourType.Percentage, value: 42));
        var usual = Literal.DisplayText.Color;
        foreach (var key in keys)
            World.Tap("Key " + key);
        Assert.Equal(keys.Replace('±', '-'), Literal.DisplayText.Text);
        Assert.NotEqual(usual, Literal.DisplayText.Color);

        // Closing limits the value, 150 to 100 and -5 to 0, and with that the usual colour
        // returns.
        World.Strike(KeyCode.Escape);
        Assert.Equal((committed, usual), (Number, Literal.DisplayText.Color));
    }

    [Fact]
    public void A_lock_leaves_only_the_keys_that_the_host_names()
    {
        EditValue(BlockWith(ValueFlavourType.Plain));
        var info = Assert.Single(Opened);
        Assert.Equal(("WaitForTime#1", "Number", 14), (info.BlockId, info.AdornerType, info.AdornerItemScreenRects.Count));

        var shownOnTap = new List<string>();
        // Items 5 and 12 type 4 and 0; a null action still lets its key through. Items 2, 1 and 13
        // are dropped.
        Assert.True(Host.AdornerLockRequest(info, new Dictionary<int, Action?> { [5] = () => shownOnTap.Add(Literal.DisplayText.Text), [12] = null }));
        foreach (var item in (int[])[2, 5, 1, 12, 13])
            World.Click(ReportedPixel(item));
        // The keyboard can still type the allowed 4, which makes "404", but the action does not
        // run again. It saw "4" and not the finished text, so it runs right after its own key.
        World.Strike(KeyCode.Digit4);

        Assert.Equal("404", Literal.DisplayText.Text);
        Assert.Equal(["4"], shownOnTap);
    }
}
