using System.Numerics;
using Cardboard;

namespace Programming;

/// <summary>An item is a white card, on a yellow one when it is chosen. A category is a pile of them.</summary>
internal static class BigLibTileTemplate
{
    public const float Side = 212;

    private const float CardSide = 188;
    private const float Thickness = 5;

    /// <summary>A background's own units to the kit's: the tile moves its shadow by a fixed number of them.</summary>
    private const float Fine = 6;

    /// <summary>The slanted cards are one picture: what is turned is too slow to scroll.</summary>
    public static void BuildCategory(EngineObject home) => AddTile(home).UnSelectedView.Picture("Programming/Sprites/Library/cardPile").Behind();

    public static void BuildItem(EngineObject home)
    {
        var tile = AddTile(home);
        var look = tile.SelectedView = tile.Place("Selected").Stretch().Inactive();
        tile.SelectedRotatingBackground = AddBackground(look, Side + Sizes.Tight, Paints.Yellow);
        tile.AnimationController = tile.With<BigLibItemPreviewAnimationController>(made => made.TransformToAnimate = look);
    }

    /// <summary>It shows nothing until it is given an icon.</summary>
    public static IconPlate IconPlate(this Component parent, float side)
    {
        var plate = parent.Place("Icon").Center(width: side, height: side);
        var patch = plate.Patch("Patch", Paints.Purple);
        var picture = plate.Picture("Picture", sprite: null).Spanning(0.1f, 0.9f, 0.1f, 0.9f);
        return plate.With<IconPlate>(made => (made.Patch, made.Picture) = (patch, picture));
    }

    private static BigLibItemView AddTile(EngineObject home)
    {
        var area = home.AddComponent<WonkyQuad>().Center(width: Side, height: Side);
        area.With<BigLibCategoryAnimationController>();
        var look = area.Place("Unselected").Stretch();
        return area.With<BigLibItemView>(tile =>
        {
            tile.UnSelectedView = look;
            tile.UnSelectedRotatingBackground = AddBackground(look, CardSide, Paints.Board);

            // In the very middle, or it would creep outwards each time that it leaves a throbbing look.
            tile.Icon = look.IconPlate(CardSide - (2 * Sizes.Gap));
            tile.WhiteBackgroundOffset = new Vector2(0, Fine * Thickness / 2);
            tile.WhiteRotatedBackgroundOffset = -tile.WhiteBackgroundOffset;
        });
    }

    private static RectTransform AddBackground(RectTransform look, float side, Color paint)
    {
        var background = look.Place("Background").Center(y: -Thickness / 2, width: side * Fine, height: side * Fine).Scaled(1 / Fine);
        var half = (side / 2) - Sizes.Tight;
        background.Add<ShadowImage>("Shadow", made => made.corners = [new(0, 2 - half), new(Sizes.Tight - half, -4 - half), new(half / 2, -6 - half), new(0, -9 - half)])
            .Center(width: side - Sizes.Gap, height: side - Sizes.Gap).Scaled(Fine).Tinted(Paints.Shade.WithAlpha(0.16f)).PassingHits();
        background.Patch("Card", paint).Center(width: side, height: side).Scaled(Fine);
        background.Patch("WhiteBackground", Color.White).Center(width: CardSide, height: CardSide - Thickness).Scaled(Fine);
        return background;
    }
}
