using System.Numerics;
using Cardboard;
using Programming.Block.Views;

namespace Programming;

/// <summary>What all displays of values have on their plates.</summary>
internal static class ValueDisplayTemplate
{
    private static readonly Lettering Digits = new(Letters.Body.Centered.OneLine.Style with { Size = 34, SmallestSize = 18 }, Color.White);

    /// <param name="center">Of the plate, from its own point.</param>
    /// <param name="room">For the value.</param>
    /// <param name="paper">What pictures lie on, which are dark, where the plate is dark too.</param>
    public static void FillIn(AbstractValueProviderDisplay display, Image plate, Vector2 center, Vector2 room, string? paper = null)
    {
        var fromMiddle = center - plate.RectTransform.Rect.Center;
        display.BackgroundImage = plate;
        display.DisplayText = plate.Text("Text", "", Digits).Center(fromMiddle.X, fromMiddle.Y, width: room.X, height: room.Y);
        display.WhiteCircleSprite = BodyParts.Sprite("whiteCircle");
        display.IconTemplate = new Template("Icon", home =>
        {
            var icon = home.AddComponent<ValueIcon>().Center(fromMiddle.X, fromMiddle.Y, width: room.X, height: room.Y);
            if (paper is not null)
                icon.Picture("Paper", BodyParts.Sprite(paper)).Center(width: room.X, height: room.Y);
            icon.Border = icon.Picture("Border", BodyParts.Sprite("circleBorder")).Stretch();
            icon.Picture = icon.Picture("Picture", sprite: null).Stretch();
        });
    }
}
