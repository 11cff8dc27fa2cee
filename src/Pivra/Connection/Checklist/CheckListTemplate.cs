/*
 * Builds the checklist dialog and hands its parts to the CheckList on the same root. The root
 * carries the slide that CheckList plays to show and hide the dialog, and each Card becomes a
 * CheckListRow whose frame, button and tick are switched by Draw.
 */
using Cardboard;
using Pivra;

namespace Halix;

internal static class CheckListTemplate
{
    /// <summary>
    /// Three cards take 3 × 176 = 528 of the dialog's width of 700, which leaves 172 for gaps and
    /// margins.
    /// </summary>
    private const float CardWidth = 176;
    private const float CardHeight = 208;

    public static CheckList Build(Canvas canvas)
    {
        var root = canvas.Place("Checklist").Stretch();
        var slide = root.Slide(fromY: -Canvases.LeastRoom.Y, seconds: Motions.Slow);
        var dialog = root.Dialog("Dialog", width: 700);
        dialog.Shade.Inactive();
        dialog.Heading().Saying("Checklist.Title");
        var cards = dialog.Paper.Place("Items").Row(Sizes.Gap, along: Align.Center);
        dialog.Message().Saying("Checklist.Message");
        // At time 0 the dialog is fully slid out, so it is switched off there and comes on as soon
        // as the slide moves.
        root.Following(() => dialog.Root.Object.SetActive(slide.CurrentTime > 0));

        return root.With<CheckList>(list =>
        {
            list.DisabledFrame = canvas.World.Sprite("Connection/FrameMissing");
            list.Bluetooth = Card(cards, "Bluetooth", Sign.Bluetooth, "Checklist.Bluetooth");
            list.Microphone = Card(cards, "Microphone", Sign.Microphone, "Checklist.Microphone");
            list.Location = Card(cards, "Location", Sign.Globe, "Checklist.Location");
            // Grows the frame by 12 percent and back; CheckList plays it when the Bluetooth row is
            // tapped.
            list.BluetoothScale = list.Bluetooth.Frame.With<UIScaleModifier>(pulse =>
                (pulse.From, pulse.To, pulse.Duration, pulse.Curve) = (1, 1.12f, Motions.Slow, Easing.ThereAndBack));
            list.DismissButton = dialog.Board.ShellButton("Dismiss", Sign.Close, Paints.Grey).OutOfLine().TopRight(right: -20, top: -20);
            dialog.Answers.Inactive();
        });
    }

    private static CheckListRow Card(Transform cards, string name, Sign sign, string key)
    {
        // The whole card is the button, while the frame and the tick are separate so that Draw can
        // change them alone.
        var card = cards.Place(name).Sized(CardWidth, CardHeight).Pressable();
        var frame = card.Picture("Connection/FrameDone", width: 160).Top(top: 4).PivotAt(0.5f, 0.5f);
        frame.Picture(sign, size: 88);
        card.Text("Name", "", Letters.Caption.OneLine).AlongBottom(height: 36).Saying(key);
        var mark = card.Picture("Disc", width: 52).Named("Done").Tinted(Paints.Green).TopRight(top: -6);
        mark.Picture(Sign.Tick, size: 30).Tinted(Color.White);
        return new CheckListRow(card.Object, frame, card.With<Button>().Sounding(), mark.Object);
    }
}
