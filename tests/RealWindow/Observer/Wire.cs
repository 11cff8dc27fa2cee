using Pivra.Localization;

namespace Observer;

/// <summary>
/// A question is a line on the program's standard input: a fact's name, and perhaps a space and what it is about. Its
/// answer is a marked line on the standard output.
/// </summary>
public static class Wire
{
    public const string AnswerMark = "observer: ";

    /// <summary>The program says so on its console when the machine lacks a font, for which it can do nothing.</summary>
    public const string MissingFontMark = LanguageFonts.Complaint;

    /// <summary>Between the items of a list.</summary>
    public const char Separator = '\t';

    public const string Yes = "yes";
    public const string No = "no";
}
