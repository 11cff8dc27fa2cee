using Cardboard;

namespace Halix;

internal static class Stickers
{
    /// <summary>Round, with a number that tells what comes after what.</summary>
    public static Image NumberSticker(this Component card, Color paint, string number = "")
    {
        var sticker = card.Picture("Menu/Sticker");
        sticker.Picture("Disc", width: 50).Center(y: 2).Tinted(paint).Text("Number", number, Letters.Heading.Centered.OneLine.In(Paints.Over(paint)));
        return sticker;
    }
}
