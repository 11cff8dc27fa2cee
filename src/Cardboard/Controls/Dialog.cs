using Engine.Ui.Layouts;

namespace Cardboard;

/// <summary>The parts of a dialog: a board in the middle of a shade, as high as what is put on its paper.</summary>
/// <param name="Root">Covers its parent; the panel or the behaviour goes here.</param>
/// <param name="Paper">A column for pictures and texts.</param>
/// <param name="Answers">A row for buttons, with the one that goes on at the right.</param>
public sealed record Dialog(RectTransform Root, Image Shade, RectTransform Board, RectTransform Paper, RectTransform Answers)
{
    /// <summary>Puts a heading over the board.</summary>
    public Label Heading(string text = "")
    {
        Board.GetComponent<LayoutGroup>()!.Padding = Sizes.OnBoard with { Top = Sizes.Wide + Sizes.Gap };
        return Board.TapedHeading(text);
    }

    public Label Message(string text = "") => Paper.Text("Message", text, Letters.Body.Centered);
}
