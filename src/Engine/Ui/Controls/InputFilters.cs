/*
 * Accepts ASCII digits after an optional minus; an empty text or a lone "-" passes, so typing can
 * begin.
 */
namespace Engine.Ui.Controls;

/// <summary>What an <see cref="InputField"/> lets in.</summary>
public static class InputFilters
{
    public static bool Integer(string text) => HasOnlyDigits(text.AsSpan(text.StartsWith('-') ? 1 : 0));

    private static bool HasOnlyDigits(ReadOnlySpan<char> text) => !text.ContainsAnyExceptInRange('0', '9');
}
