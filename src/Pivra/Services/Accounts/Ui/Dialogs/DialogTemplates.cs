/*
 * Builds the question and the alert dialogs on objects given by the caller. Both start from Frame,
 * which supplies canvas, sign and animation, and then connect the labels to DialogPanel or
 * AlertPopup.
 */
using Cardboard;

namespace Kivo.Core.UI;

internal static class DialogTemplates
{
    private const float SignSize = 72;

    public static void BuildQuestion(EngineObject home)
    {
        // One above CanvasOrder.Services, while the alert takes two above, so the orders of the
        // two dialogs never tie.
        var dialog = Frame(home, CanvasOrder.Services + 1, "Question", Sign.Question, Paints.Blue);
        // The captions start empty because DialogPanel.Show sets them for each question.
        var cancel = dialog.Answers.Button("Cancel", Sign.Close, Paints.Grey).Captioned("");
        var ok = dialog.Answers.Button("Ok", Sign.Tick, Paints.Green).Captioned("");
        home.AddComponent<DialogPanel>(panel =>
        {
            (panel.Title, panel.Content) = (dialog.Heading(), dialog.Message());
            (panel.OkButton, panel.OkText) = (ok, ok.Caption());
            (panel.CancelButton, panel.CancelText) = (cancel, cancel.Caption());
        }).Inactive();
    }

    public static void BuildAlert(EngineObject home)
    {
        var dialog = Frame(home, CanvasOrder.Services + 2, "Alert", Sign.Warning, Paints.Orange);
        // An alert has no answers to give, so the part of the frame that holds them is switched
        // off.
        dialog.Answers.Inactive();
        home.AddComponent<AlertPopup>(alert => (alert.HeadlineLabel, alert.MessageLabel) = (dialog.Heading(), dialog.Message()));
    }

    private static Dialog Frame(EngineObject home, int order, string name, Sign sign, Color paint)
    {
        var dialog = home.Canvas(order).Dialog(name);
        dialog.Paper.Picture(sign, SignSize).Tinted(paint);
        dialog.Root.Animated(Plans.Appearing(Motions.Usual, Motions.Fade(), Motions.Pop(Dialogs.BoardPath)));
        return dialog;
    }
}
