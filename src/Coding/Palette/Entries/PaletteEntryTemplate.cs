/*
 * Builds the object trees of the palette's entries: block slots, the operator's body, the marker
 * and the two buttons for new blocks. Build and BuildButton both begin with AddSlot, which equips
 * the BlockPaletteView, and then add the icon. A block's slot gets its size later from
 * BlockPaletteViewFactory, whereas a button sets its own.
 */
using Cardboard;

namespace Programming;

/// <summary>What stands in the slots of the palette's strip.</summary>
internal static class PaletteEntryTemplate
{
    /// <summary>
    /// One half of the spacing on each side makes up what the factory adds to a slot's width.
    /// </summary>
    private const float Margin = PaletteUtil.PaletteBlockSpacing / 2;
    private const float ButtonSize = 154;

    public static void Build(EngineObject home)
    {
        var view = AddSlot(home);
        // The height stays 0 until PlaceBody sets it. The container goes behind the marking slot,
        // which AddSlot has already added, so that a marking shows over the block.
        var container = view.Place(PaletteEntryLayout.ContainerName).AlongTop(height: 0, left: Margin, right: Margin).Behind();
        view.IconImage = container.Pictogram("Icon");
    }

    public static void BuildOperatorBody(EngineObject home)
    {
        const float top = 23;
        var body = home.AddComponent<OperatorPaletteBackgroundHandler>();
        // The three upper images stand side by side, and 97 + 56 + 96 = 249 is the factory's
        // OperatorPaletteWidth, so these numbers change together. The inputs begin at 41, above
        // the lower edge of the side images at 54, and overlap them.
        body.AllBackgroundImages =
        [
            body.Sliced("LeftInput", null).TopLeft(left: 2, top: top + 18, width: 92, height: 76),
            body.Sliced("RightInput", null).TopRight(right: 2, top: top + 18, width: 92, height: 76),
            body.Enamelled("LeftImage").TopLeft(top: top, width: 97, height: 31),
            body.Enamelled("MiddleImage").TopLeft(left: 97, top: top - 13, width: 56, height: 98),
            body.Enamelled("RightImage").TopRight(top: top, width: 96, height: 31),
        ];
    }

    /// <summary>In the upper left corner of a block that can be opened.</summary>
    public static void BuildMarker(EngineObject home) => home.Picture(sprite: null).TopLeft(left: 12, top: 10, width: 30, height: 30);

    public static void BuildNewCompositeBlockButton(EngineObject home) => BuildButton(home, "paletteNewBlock", "CompositeBlockPaletteTab");

    public static void BuildNewSoundBlockButton(EngineObject home) => BuildButton(home, "paletteNewSound", "UserSound");

    /// <summary>The outline of a block that isn't there yet, on a paper.</summary>
    private static void BuildButton(EngineObject home, string picture, string colorSet)
    {
        var view = AddSlot(home);
        (view.LayoutElement.MinWidth, view.LayoutElement.MinHeight) = (ButtonSize, ButtonSize);
        var color = BlockCategoryColorLibrary.Instance.GetColorSetFromNameOrDefault(PaletteTabDefinition.ColorSetPrefix + colorSet).BottomColor;
        var card = view.Picture("Card", BodyParts.Sprite("paletteBlank")).Center(width: ButtonSize, height: ButtonSize).Behind();
        card.Picture("Outline", BodyParts.Sprite("paletteBlankOutline")).Stretch().Tinted(color);
        // The icon lies in the card, which is what PressAnswer is given, so both shrink together.
        view.IconImage = card.Picture("Icon", BodyParts.Sprite(picture)).Center(width: 96, height: 96).Tinted(color);
        PressAnswer.AddTo(view, card.Transform, shrinksBy: 0.08f);
    }

    private static BlockPaletteView AddSlot(EngineObject home) => home.Area(Color.Clear).With<BlockPaletteView>(view =>
    {
        // Preferred sizes of 0 leave the least width and height to decide how large the slot is.
        view.LayoutElement = view.With<LayoutElement>(wish => wish.PreferredWidth = wish.PreferredHeight = 0);
        view.CanvasGroup = view.With<CanvasGroup>();
        view.MarkingContainer = view.Add<MarkingSlot>("MarkingContainer").Stretch(left: Margin, right: Margin);
    });
}
