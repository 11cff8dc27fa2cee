using System.Globalization;
using System.Text;

namespace Engine.Ui.Controls;

/// <summary>
/// A text with a caret and a selection. The caret stands between whole characters, however many code units they take.
/// </summary>
internal sealed class TextEditor
{
    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    /// <summary>The other end of the selection; where the caret is, there is none.</summary>
    public int Anchor { get; private set; }

    /// <summary>The most code units it may hold; 0 for any number.</summary>
    public int Limit { get; set; }

    public bool IsMultiLine { get; set; }

    /// <summary>Says whether a text may stand here. What would break it is left out as it is typed or pasted.</summary>
    public Func<string, bool>? Filter { get; set; }

    public int Start => Math.Min(Caret, Anchor);

    public int End => Math.Max(Caret, Anchor);

    public string Selection => Text[Start..End];

    public void SetText(string text)
    {
        Text = "";
        Caret = Anchor = 0;
        Insert(text);
    }

    /// <summary>Puts text in place of the selection, as far as limit and filter let it.</summary>
    public void Insert(string typed)
    {
        DeleteSelection();
        foreach (var character in typed.ReplaceLineEndings("\n").EnumerateRunes())
        {
            var added = character.Value == '\n' && !IsMultiLine ? " " : character.ToString();
            if (Rune.IsControl(character) && character.Value != '\n')
                continue;
            if (Limit > 0 && Text.Length + added.Length > Limit)
                break;

            if (!TryInsert(added) && Narrowed(character) is { } narrow)
                TryInsert(narrow);
        }
    }

    public void DeleteBackwards(bool wholeWord)
    {
        if (Caret == Anchor)
            Anchor = wholeWord ? WordBefore(Caret) : Before(Caret);
        DeleteSelection();
    }

    public void DeleteForwards(bool wholeWord)
    {
        if (Caret == Anchor)
            Anchor = wholeWord ? WordAfter(Caret) : After(Caret);
        DeleteSelection();
    }

    /// <param name="selects">Whether the selection grows with the caret, or goes.</param>
    public void MoveTo(int place, bool selects)
    {
        Caret = Math.Clamp(place, 0, Text.Length);
        if (!selects)
            Anchor = Caret;
    }

    public void MoveLeft(bool wholeWord, bool selects) =>
        MoveTo(Caret != Anchor && !selects ? Start : wholeWord ? WordBefore(Caret) : Before(Caret), selects);

    public void MoveRight(bool wholeWord, bool selects) =>
        MoveTo(Caret != Anchor && !selects ? End : wholeWord ? WordAfter(Caret) : After(Caret), selects);

    public void Select(int start, int end) => (Anchor, Caret) = (start, end);

    public void SelectWordAt(int place) => Select(WordBefore(After(place)), WordEnd(place));

    /// <summary>Japanese input methods write digits and spaces as wide as their characters.</summary>
    private static string? Narrowed(Rune character) => character.Value switch
    {
        0x3000 => " ",
        >= 0xFF01 and <= 0xFF5E => $"{(char)(character.Value - 0xFEE0)}",
        _ => null,
    };

    private bool TryInsert(string added)
    {
        var next = Text.Insert(Caret, added);
        if (Filter?.Invoke(next) == false)
            return false;

        Text = next;
        Anchor = Caret += added.Length;
        return true;
    }

    private void DeleteSelection()
    {
        (Text, Caret) = (Text.Remove(Start, End - Start), Start);
        Anchor = Caret;
    }

    private int After(int place) => place >= Text.Length ? Text.Length : place + StringInfo.GetNextTextElementLength(Text, place);

    private int Before(int place)
    {
        var before = 0;
        for (var at = 0; at < place; at = After(at))
            before = at;
        return before;
    }

    private int WordBefore(int place)
    {
        while (place > 0 && !IsWord(place - 1))
            place--;
        while (place > 0 && IsWord(place - 1))
            place--;
        return place;
    }

    private int WordAfter(int place)
    {
        place = WordEnd(place);
        while (place < Text.Length && !IsWord(place))
            place++;
        return place;
    }

    private int WordEnd(int place)
    {
        while (place < Text.Length && IsWord(place))
            place++;
        return place;
    }

    private bool IsWord(int place) => !char.IsWhiteSpace(Text[place]) && !char.IsPunctuation(Text[place]);
}
