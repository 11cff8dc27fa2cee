namespace Modules.Common.Extensions;

internal static class TextExtensions
{
    private const string Dots = "...";

    /// <summary>Shows as much of the text as fits into the label's width, with dots for the rest.</summary>
    public static void SetTextAndTruncateWithDots(this Label textView, string text)
    {
        textView.Text = text;
        var width = textView.RectTransform.Width;
        if (width >= 0 && width < textView.PreferredWidth)
            textView.Text = FitTextView(textView, text, width) + Dots;
    }

    /// <summary>The longest start of the text that fits together with the dots.</summary>
    private static string FitTextView(Label textView, string text, float maxWidth)
    {
        while (text.Length > 0)
        {
            textView.Text = text + Dots;
            if (textView.PreferredWidth <= maxWidth)
                return text;
            text = text[..^LengthOfLastCharacter(text)];
        }

        return "";
    }

    private static int LengthOfLastCharacter(string text) => text.Length > 1 && char.IsSurrogatePair(text[^2], text[^1]) ? 2 : 1;
}
