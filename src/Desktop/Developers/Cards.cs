using Cardboard;
using Engine.Drawing;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Building;
using Engine.Ui.Controls;

namespace Desktop.Developers;

/// <summary>Sheets of paper side by side, each with one thing to try.</summary>
internal static class Cards
{
    public static RectTransform CardRow(this World world) =>
        world.Canvas("Canvas", CanvasOrder.Panels).Place("Cards").Row(Sizes.Gap, Border.All(Sizes.Gap), across: Align.Fill);

    /// <param name="share">How wide it is, weighed against the other cards.</param>
    public static RectTransform Card(this Component row, string heading, float share = 1, float spacing = 10)
    {
        var card = row.Paper(heading).GrowWide(share).Column(spacing, Border.All(Sizes.Gap));
        card.Text("Heading", heading, Letters.Body.Bold.OneLine);
        return card;
    }

    public static Label Note(this Component card, string text = "") => card.Text("Note", text, Letters.Small);

    /// <summary>Things side by side, all equally wide.</summary>
    public static RectTransform Pair(this Component card) => card.Place("Pair").Row(Sizes.Tight, along: Align.Fill).Sized(height: Sizes.Line);

    public static Button Action(this Component card, string text, Color? paint = null) =>
        card.Button(text, sign: null, paint).Captioned(text).Sized(height: Sizes.Line).GrowWide();
}
