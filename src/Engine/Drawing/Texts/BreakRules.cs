namespace Engine.Drawing.Texts;

/// <summary>Where a line may end: between words, and in Chinese and Japanese, which have no spaces, between most characters.</summary>
internal static class BreakRules
{
    private const string EndsClause = "、。，．：；？！…";
    private const string NeverFirst = EndsClause + "・」』）］｝〉》】〕”ー〜～ぁぃぅぇぉっゃゅょゎゝゞァィゥェォッャュョヮヵヶヽヾ々％";
    private const string NeverFirstAfterSign = ",.:;?!)]%’";
    private const string NeverLast = "「『（［｛〈《【〔“‘([";

    public static BreakChance Before(string text, int index)
    {
        var (before, after) = (text[index - 1], text[index]);
        if (char.IsWhiteSpace(after))
            return BreakChance.None;
        if (IsWrittenWithoutSpaces(before) || IsWrittenWithoutSpaces(after))
            return BetweenSigns(text, index);

        var endsWord = IsBreakingSpace(before) || (before is '-' or '–' or '—' && char.IsLetter(after));
        return endsWord && after != '…' ? BreakChance.Good : BreakChance.None;
    }

    private static BreakChance BetweenSigns(string text, int index)
    {
        var (before, after) = (text[index - 1], text[index]);
        if (NeverFirst.Contains(after) || NeverFirstAfterSign.Contains(after) || NeverLast.Contains(before))
            return BreakChance.None;
        if (IsBreakingSpace(before) || EndsClause.Contains(before) || NeverLast.Contains(after))
            return BreakChance.Good;
        if (char.IsWhiteSpace(before) || char.IsAsciiDigit(before) || (IsKatakana(before) && IsKatakana(after)) || IsLastOfClause(text, index))
            return BreakChance.None;

        return BeginsPhrase(text, index) ? BreakChance.Good : BreakChance.Poor;
    }

    /// <summary>A Japanese phrase is a word and the hiragana that follow it, up to a particle. Only some particles can be told without a dictionary.</summary>
    private static bool BeginsPhrase(string text, int index)
    {
        var (before, after) = (text[index - 1], text[index]);
        if (!IsHiragana(before))
            return false;
        if (!IsHiragana(after))
            return !JoinsVerbs(text, index) && !PointsOut(text, index);
        return before == 'を' || (index > 1 && IsKatakana(text[index - 2]) && IsParticle(before, after));
    }

    /// <summary>As in 聞き取る and 組み立てる.</summary>
    private static bool JoinsVerbs(string text, int index) =>
        index > 1 && "きぎしちびみり".Contains(text[index - 1]) && IsKanji(text[index - 2]) && IsKanji(text[index]);

    /// <summary>As in このブロック. In ねこの絵 it ends another word.</summary>
    private static bool PointsOut(string text, int index) =>
        index > 1 && text[index - 1] == 'の' && "こそあど".Contains(text[index - 2]) && (index == 2 || !IsHiragana(text[index - 3]));

    /// <summary>After a word in katakana. Many longer endings begin like a particle, such as です and ので.</summary>
    private static bool IsParticle(char character, char next) => character switch
    {
        'は' or 'が' or 'と' or 'に' => next is not ('は' or 'も'),
        'で' => !"はもすきしの".Contains(next),
        'の' => !"はもがをでによ".Contains(next),
        _ => false,
    };

    /// <summary>Such a character would be alone in its line, or cut off the word that it ends.</summary>
    private static bool IsLastOfClause(string text, int index) =>
        index + 1 == text.Length || text[index + 1] == '\n' || EndsClause.Contains(text[index + 1]);

    private static bool IsBreakingSpace(char character) =>
        character == '\u200b' || (char.IsWhiteSpace(character) && character is not ('\u00a0' or '\u202f'));

    private static bool IsHiragana(char character) => character is >= 'ぁ' and <= 'ゟ';

    private static bool IsKatakana(char character) => character is (>= 'ァ' and <= 'ヺ') or 'ー';

    private static bool IsKanji(char character) => character is >= '\u4e00' and <= '\u9fff';

    private static bool IsWrittenWithoutSpaces(char character) =>
        character is (>= '\u2e80' and <= '\u9fff') or (>= '\uf900' and <= '\ufaff') or (>= '\uff00' and <= '\uff9f') || char.IsHighSurrogate(character);
}
