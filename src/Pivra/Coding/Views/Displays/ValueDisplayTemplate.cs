using System.Numerics;
using Programming.Block.Views;

namespace Programming;

/// <summary>What all displays of values have on their plates.</summary>
internal static class ValueDisplayTemplate
{
    private static readonly TextStyle Digits = new()
    {
        Size = 34, SmallestSize = 18, Wraps = false, RichText = false,
        Horizontal = HorizontalAlignment.Center, Vertical = VerticalAlignment.Middle,
    };

    /// <param name="center">Of the plate, from its own point.</param>
    /// <param name="room">For the value.</param>
    /// <param name="paper">What pictures lie on, which are dark, where the plate is dark too.</param>
    public static void FillIn(AbstractValueProviderDisplay display, Image plate, Vector2 center, Vector2 room, string? paper = null)
    {
        var point = plate.RectTransform.Pivot;
        display.BackgroundImage = plate;
        display.DisplayText = plate.Transform.AddChild<Label>("Text", label => (label.Style, label.TakesHits) = (Digits, false))
            .Anchor(point, point, new Vector2(0.5f), center, room);
        display.WhiteCircleSprite = SpriteRepo.Instance?.GetSpriteFromName("whiteCircle");
        display.IconTemplate = new Template("Icon", home =>
        {
            var icon = home.AddComponent<ValueIcon>().Anchor(point, point, new Vector2(0.5f), center, room);
            if (paper is not null)
                AddPicture(home.Transform, "Paper", paper).PinnedTo(new Vector2(0.5f), Vector2.Zero, room);
            icon.Border = AddPicture(home.Transform, "Border", "circleBorder");
            icon.Picture = AddPicture(home.Transform, "Picture", null);
        });
    }

    private static Image AddPicture(Transform home, string name, string? sprite)
    {
        var picture = home.AddPicture(name, sprite);
        (picture.Mode, picture.KeepsAspect, picture.TakesHits) = (ImageMode.Plain, true, false);
        return picture;
    }
}
