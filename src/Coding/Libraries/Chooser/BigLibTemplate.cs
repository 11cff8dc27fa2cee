using Cardboard;

namespace Programming;

/// <summary>A long board with cards on it. Its left margin is the back button's and the open category's, its right one the tick's.</summary>
internal static class BigLibTemplate
{
    private const float Margin = 150;
    private const float AboveAndBelow = 48;

    /// <summary>From the first page to the second, on all but the widest screens.</summary>
    private const float Between = 768;

    public static void Build(World world)
    {
        var canvas = world.Canvas("BigLibCanvas", CanvasOrder.BigLibrary);
        canvas.With<CanvasGroup>();
        var panel = canvas.Place("MovingPanel").Stretch();
        var (categoryPage, itemPage) = (panel.Place("Categories").Stretch(), panel.Place("Items").Stretch());
        categoryPage.Shadow().AlongLeft(width: 96, left: -28, top: -40, bottom: -40);
        AddGround(categoryPage).Stretch(right: -Between);
        AddGround(itemPage);
        categoryPage.Area("Cut", Paints.Cut).AlongLeft(width: Sizes.Tight, left: -Sizes.Tight);
        var (categories, items) = (AddGrid(categoryPage), AddGrid(itemPage));

        var (tongue, confirm) = AddConfirmButton(canvas);
        canvas.With<BigLibView>(view =>
        {
            (view.MovingPanel, view.ItemPage) = (panel, itemPage);
            (view.CategoryGridLayout, view.CategoryTemplate) = (categories, new Template("CategoryTile", BigLibTileTemplate.BuildCategory));
            (view.ItemGridLayout, view.ItemTemplate) = (items, new Template("ItemTile", BigLibTileTemplate.BuildItem));
            (view.ConfirmButtonHandler, view.ConfirmButton) = (tongue, confirm);
        });
    }

    private static Image AddGround(RectTransform page)
    {
        var ground = page.Area("Ground", Paints.Table);
        ground.Tiled("Grain");
        return ground;
    }

    private static GridLayout AddGrid(RectTransform page)
    {
        const float side = BigLibTileTemplate.Side;
        var content = page.Scroller<ScrollView>("Grid").Stretch().Content!;
        return content.Grid(side, side, Sizes.Wide, Border.Of(sides: Margin, top: AboveAndBelow, bottom: AboveAndBelow)).GetComponent<GridLayout>()!;
    }

    /// <summary>On a tongue of board, as the back button is.</summary>
    private static (ConfirmButtonHandler Tongue, Button Button) AddConfirmButton(Canvas canvas)
    {
        const float height = 148;
        var slid = canvas.Place("ConfirmTongue").BottomRight(right: Sizes.Gap, bottom: -height, width: Sizes.LargeButton + (2 * Sizes.Gap), height: height);
        slid.Board("Tongue").Stretch(top: Sizes.Gap, bottom: -Sizes.Wide);
        var button = slid.Button("Confirm", Sign.Tick, Paints.Green).Top(top: 2 * Sizes.Gap, width: Sizes.LargeButton, height: Sizes.LargeButton);
        return (slid.With<ConfirmButtonHandler>(), button);
    }
}
