namespace Tovmark.Localization;

/// <summary>Names and numbers belong to the file formats, the odd spelling and the gap included.</summary>
public enum ELanguage : byte
{
    Afrikaans, Arabic, Basque, Belarusian, Bulgarian, Catalan, Chinese, Czech, Danish, Dutch,
    English, Estonian, Faroese, Finnish, French, German, Greek, Hebrew, Hungarian, Icelandic,
    Indonesian, Italian, Japanese, Korean, Latvian, Lithuanian, Norwegian, Polish, Portuguese, Romanian,
    Russian, SerboCroatian, Slovak, Slovenian, Spanish, Swedish, Thai, Turkish, Ukrainian, Vietnamese,
    ChineseSimplified, ChineseTraditional, ChineseTaiwan, ChineseHongKong, SpanishMexican, FrenchCandian,
    Brazilian = 47,
    Count = 48,
    Unknown = 255,
}
