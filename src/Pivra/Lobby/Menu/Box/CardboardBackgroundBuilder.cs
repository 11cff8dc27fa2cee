/*
 * Builds the box behind the menu: a shade, a clear cover, and the box with its clipped floor, its
 * scenery and its flaps. Build first makes the parts, then hands them to BoxUnfolding, which moves
 * them, and to UICardboardBackground, which offers them to other code. Siblings are placed from
 * back to front, so the order of the calls decides what covers what.
 */
using System.Numerics;
using Cardboard;
using static Halix.UICardboardBackground;

namespace Halix;

public static class CardboardBackgroundBuilder
{
    /// <summary>How wide the walls look from above.</summary>
    private const float Wall = 30;

    /// <summary>
    /// Shared by the dimming and the unfolding, so that both take equally long.
    /// </summary>
    private const float UnfoldingSeconds = 0.95f;

    /// <summary>The scenery is this much wider than the floor, and so passes more slowly than the pages.</summary>
    private const float SceneryWidth = 1.3f;

    /// <summary>An open box that covers all of its parent.</summary>
    public static UICardboardBackground Build(Component parent)
    {
        var root = parent.Place("Background").Stretch();
        var shade = root.Area("Shade", Color.Clear).PassingHits();
        var dimming = shade.With<UIImageColorModifier>(made => (made.From, made.To, made.Duration) = (Paints.Shade.WithAlpha(0), Paints.Shade, UnfoldingSeconds));
        // Unlike the shade it isn't set to let hits pass, though it is just as invisible.
        root.Area("Cover", Color.Clear);

        var box = root.Place("Box").Stretch();
        box.Sliced("Menu/BoxInside").PassingHits();
        var floor = box.Place("Window").Inset(Wall).Clipping().Place("Floor").Stretch();
        // On a floor 1000 wide the strip is 1300 wide, which leaves 300 to pan.
        var scenery = floor.Slideway("Scenery", SceneryWidth);
        // Both sceneries lie in the same strip, and SetComposition shows one of them.
        var (meadow, road) = (Meadow(scenery.ScrollRect!.Content!), Road(scenery.ScrollRect.Content!));

        var flaps = box.Place("Flaps").Stretch();
        var unfolding = box.With<BoxUnfolding>(made =>
        {
            (made.Box, made.Floor, made.Shade, made.Outside, made.Duration) = (box, floor, shade, [flaps.Object], UnfoldingSeconds);
            // The short flaps cover the outer 0.3 on the left and right and turn about the box's
            // edges. They are made before the long ones, which must lie on top because they open
            // first.
            made.ShortFlaps = [flaps.Flap().Spanning(toX: 0.3f).PivotAt(0, 0.5f), flaps.Flap().Spanning(fromX: 0.7f).PivotAt(1, 0.5f)];
            made.LongFlaps = LongFlaps(flaps);
        });
        // Puts the box in its open end state. Reset runs DoAnimation at once, so the parts have to
        // be assigned before.
        unfolding.Reset(isReverse: true);

        var background = root.With<UICardboardBackground>(made =>
        {
            made.Compositions = [new(ECardboardSetupMode.Full, [meadow.Object]), new(ECardboardSetupMode.Compact, [road.Object])];
            (made.ColorModifier, made.Floor, made.Unfolding, made.Scenery) = (dimming, floor, unfolding, scenery);
        });
        // Needs the compositions from above. Until it runs, meadow and road are both active.
        background.SetComposition(ECardboardSetupMode.Full);
        return background;
    }

    /// <summary>A strip, so many times as wide as its parent, that only code moves.</summary>
    internal static HorizontalScrollRectTarget Slideway(this Component parent, string name, float width)
    {
        var window = parent.Place(name).Stretch();
        var strip = window.Place("Strip").Spanning(toX: width);
        var view = window.With<NoInputScrollRect>(made => (made.Content, made.IsVertical, made.Movement) = (strip, false, ScrollMovement.Clamped));
        return window.With<HorizontalScrollRectTarget>(target => target.ScrollRect = view);
    }

    private static Image Flap(this RectTransform flaps) => flaps.Sliced("Menu/Flap").PassingHits();

    /// <summary>
    /// The two halves meet at 0.5 and turn about the lower and upper edge. Prints and tape are
    /// children of their flap, so BoxUnfolding hides them once the flap has turned past upright and
    /// shows its inside.
    /// </summary>
    private static Image[] LongFlaps(RectTransform flaps)
    {
        var lower = flaps.Flap().Spanning(toY: 0.5f).PivotAt(0.5f, 0);
        var upper = flaps.Flap().Spanning(fromY: 0.5f).PivotAt(0.5f, 1);
        lower.Picture("Menu/ThisWayUp", width: 300).BottomRight(right: 90, bottom: 70);
        upper.Picture("Menu/Brick", width: 260).TopLeft(left: 110, top: 80).Tinted(Paints.Red).Turned(8);
        upper.Picture("Menu/Brick", width: 200).TopLeft(left: 400, top: 130).Tinted(Paints.Blue).Turned(-10);
        lower.Sliced("Tape").AlongTop(height: 56, left: -8, right: -8).PassingHits();
        upper.Sliced("Tape").AlongBottom(height: 56, bottom: -4, left: -8, right: -8).PassingHits();
        return [lower, upper];
    }

    private static RectTransform Meadow(RectTransform strip)
    {
        var meadow = strip.Place("Meadow").Stretch();
        meadow.Picture("Menu/Sun").TopLeft(top: 24).HungAt(0.085f, 1);
        meadow.Clouds(new(0.9f, 0.9f), new(0.16f, 0.79f), new(0.67f, 0.78f));
        meadow.Tiled("Menu/Hills").AlongBottom(height: 240);
        return meadow;
    }

    private static RectTransform Road(RectTransform strip)
    {
        var road = strip.Place("Road").Stretch();
        road.Clouds(new(0.14f, 0.82f), new(0.48f, 0.92f), new(0.86f, 0.88f));
        road.Tiled("Menu/Road").AlongBottom(height: 190);
        return road;
    }

    /// <summary>
    /// Later clouds are smaller: three places give widths of 190, 162 and 134. An eighth would come
    /// out at -6, so seven is the limit.
    /// </summary>
    private static void Clouds(this RectTransform sky, params ReadOnlySpan<Vector2> places)
    {
        for (var i = 0; i < places.Length; i++)
            sky.Picture("Menu/Cloud", width: 190 - 28 * i).HungAt(places[i].X, places[i].Y);
    }
}
