/*
 * Builds the two dialogs of the parental gate from code. Build makes the one with the sum,
 * attaches ParentalGateWindow with its parts and leaves the object inactive. BuildPage makes a
 * plain page with a text and a close button. ShowVerdict ties the lock picture to the window's
 * Verdict, so the window needs no reference to that picture.
 */
using Cardboard;

namespace Kivo.Core.UI;

internal static class ParentalGateTemplate
{
    /// <summary>
    /// Both the name of the place that holds the board and the first part of the path by which the
    /// animation finds it, so the two can't drift apart.
    /// </summary>
    private const string SafeArea = "Safe area";
    private const float SumHeight = 88;

    private static readonly Lettering Figures = Letters.Title.OfSize(52).OneLine;

    public static void Build(EngineObject home)
    {
        var dialog = home.Dialog();
        var safeArea = dialog.Root.Place(SafeArea).Stretch().With<SafeAreaElement>();
        // The board moves below the safe area, which is why the pop animation needs the longer
        // path.
        dialog.Board.SetParent(safeArea.Transform);
        dialog.Board.Center(width: 560);
        dialog.Root.Animated(Plans.Appearing(Motions.Usual, Motions.Fade(), Motions.Pop($"{SafeArea}/{Dialogs.BoardPath}")));

        dialog.Heading().Localized("gate.title");
        var sign = dialog.Paper.Picture(Sign.Lock, size: 72);
        dialog.Message().Localized("gate.ask");
        var sum = dialog.Paper.Place("Sum").Row(Sizes.Gap, along: Align.Center).Sized(height: SumHeight);
        var question = sum.Text("Question", "", Figures);
        sum.Text("Equals", "=", Figures);
        var field = sum.Field("Answer").Sized(width: 132, height: SumHeight);
        field.Label!.Style = Figures.Unshrinking.Style;
        var back = dialog.Answers.TermButton("Back", "gate.back", Sign.Back, Paints.Grey).Ringed();

        var gate = home.AddComponent<ParentalGateWindow>(made =>
        {
            made.SafeAreaElements = [safeArea];
            made.QuestionText = question;
            made.AnswerField = field;
            made.BackButton = back;
            made.FieldBackground = field.GetComponent<Image>()!;
            (made.CorrectAnswerPicture, made.WrongAnswerPicture) = (home.World.Sprite("Field"), home.World.Sprite("Kivo/Ui/WrongField"));
        });
        ShowVerdict(sign, gate);
        home.SetActive(false);
    }

    public static void BuildPage(EngineObject home)
    {
        var (dialog, close) = home.Question("gate.title");
        dialog.Paper.Picture(Sign.Lock, size: 72).Tinted(Paints.Blue);
        dialog.Message().Localized("gate.page");
        // There is nothing to answer on this page, so the row for answers is hidden.
        dialog.Answers.Inactive();
        home.AddComponent<ParentalGatePage>(page => page.CloseButton = close);
    }

    /// <summary>The lock turns into a tick or a cross.</summary>
    private static void ShowVerdict(Image sign, ParentalGateWindow gate)
    {
        // Must be read before the following starts, because a verdict overwrites the picture's
        // sprite. When Show sets Verdict back to null, the last case of the switch brings the lock
        // back from here.
        var locked = sign.Sprite;
        var tick = sign.World.Sprite(Sign.Tick);
        var cross = sign.World.Sprite(Sign.Close);
        sign.Following(() => (sign.Sprite, sign.Color) = gate.Verdict switch
        {
            Result.IsParent => (tick, Paints.Green),
            Result.IsChild => (cross, Paints.Red),
            _ => (locked, Paints.Blue),
        });
    }
}
