using Cardboard;

namespace Halix;

/// <summary>The looks of what asks before it acts. <see cref="SecondThought"/> tells which answers count.</summary>
public static class Questions
{
    public static Image QuestionMark(this Component parent)
    {
        var disc = parent.Picture("Disc", width: 44).Named("Question").Tinted(Paints.Yellow).PivotAt(0.5f, 0.5f);
        disc.Picture(Sign.Question, size: 28);
        return disc;
    }

    /// <summary>
    /// The place of a button that makes way for another. A question mark lies behind it, so that a finger that taps on
    /// finds just that: the other button must stand elsewhere.
    /// </summary>
    public static RectTransform PlaceOfQuestion(this Component line)
    {
        var place = line.Place("Question").Square(Sizes.Button);
        place.QuestionMark().Center();
        return place;
    }
}
