/*
 * Makes a multiplication or a division out of two random factors, so that a division always comes
 * out whole.
 */
namespace Kivo.Core.UI;

/// <summary>One question out of the times table.</summary>
public sealed class ParentalGateModel
{
    public const int MaximumValue = SideMaximum * SideMaximum;

    private const int SideMaximum = 10;

    public ParentalGateModel(Random random)
    {
        // Next leaves out its upper bound, so both factors run from 1 to 9. From 6 and 7 comes
        // either "6 x 7" with the answer 42, or "42 / 7" with the answer 6.
        var left = random.Next(1, SideMaximum);
        RightHandSide = random.Next(1, SideMaximum);
        QuestionType = EnumExtensions.RandomEnum<QuestionType>();
        (LeftHandSide, Sign, Answer) = QuestionType == QuestionType.Multiplication ? (left, "x", left * RightHandSide) : (left * RightHandSide, "/", left);
    }

    public int Answer { get; }

    public int LeftHandSide { get; }

    public QuestionType QuestionType { get; }

    public int RightHandSide { get; }

    public string Sign { get; }

    public override string ToString() => $"{LeftHandSide} {Sign} {RightHandSide}";
}
