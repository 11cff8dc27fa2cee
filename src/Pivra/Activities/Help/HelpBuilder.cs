/*
 * Builds the help dialog from a shade, a card and two empty labels, and hands them to
 * HelpController, which fills, opens and closes them.
 */
using Cardboard;

namespace Halix;

/// <summary>A slate: on paper, the light blue in which the help marks its words couldn't be read.</summary>
public static class HelpBuilder
{
    private static readonly Color Slate = Color.FromHex("#23302f");

    public static void Build(World world)
    {
        var canvas = world.Canvas("HelpCanvas", CanvasOrder.Dialog);
        var shade = canvas.Shade().Named("CloseHelp");
        var card = canvas.Board("Help").Center(y: 40, width: 1236, height: 330);
        // Taps on the card, its Close key included, pass through to the shade behind it, whose
        // button is the one that closes the help.
        card.With<CanvasGroup>().BlocksHits = false;
        card.Patch("Slate", Slate).Stretch(left: 14, right: 14, top: 14, bottom: 14 + Sizes.Cut);
        card.Key("Close", Sign.Close, Paints.Grey).TopRight(right: Sizes.Wide, top: -20);
        var room = card.Place("Room").Stretch(left: 20, top: 8);
        var pop = card.Pop(from: 0);
        // The shade follows the card's pop: at a CurrentTime of 0.5 it has half of its full alpha.
        shade.Following(() => shade.Color = Paints.Shade.WithAlpha(Paints.Shade.A * pop.CurrentTime));

        canvas.With<HelpController>(made =>
        {
            (made.Graphics, made.BlockParent, made.HelpScale) = (card.Object, room, pop);
            made.FullScreenButton = shade.With<Button>();
            made.HelpHeadline = room.Text("Headline", "", Letters.Title.Left.FromTop.Rich.In(Color.White));
            made.HelpOutput = room.Text("Description", "", Letters.Body.OfSize(32).Rich.In(Paints.Paper));
        });
    }
}
