namespace Cardboard;

/// <summary>
/// What things lie on. A surface's rectangle is its visible edge: its shadow falls outside. It takes hits, and may be made a
/// row or a column.
/// </summary>
public static class Surfaces
{
    /// <summary>The ground of a whole screen.</summary>
    public static Image Table(this Component parent)
    {
        var table = parent.Picture("Table").Stretch().TakingHits();
        table.KeepsAspect = false;
        return table;
    }

    /// <summary>Dims what lies below, and keeps pointers from it.</summary>
    public static Image Shade(this Component parent) => parent.Area("Shade", Paints.Shade);

    /// <summary>Corrugated board, for panels and dialogs.</summary>
    public static RectTransform Board(this Component parent, string name) => parent.Child(name).Board();

    public static RectTransform Board(this EngineObject home)
    {
        var board = home.Sheet("Board");
        board.Tiled("Grain").Stretch(left: 8, right: 8, top: 4, bottom: Sizes.Cut + 2).OutOfLine();
        board.Tiled("Flutes").AlongBottom(height: 8, bottom: 1.6f, left: 9, right: 9).OutOfLine();
        return board;
    }

    /// <summary>For what is read, and for cards.</summary>
    public static RectTransform Paper(this Component parent, string name) => parent.Child(name).Paper();

    public static RectTransform Paper(this EngineObject home) => home.Sheet("Paper");

    /// <summary>A hollow in a board, in which things lie or move.</summary>
    public static Image Well(this Component parent, string name) => parent.Child(name).Sliced("Well");

    /// <summary>A patch of paint with uneven edges, over all of its parent until it is placed.</summary>
    public static Image Patch(this Component parent, string name, Color paint) => parent.Sliced("Paint").Named(name).Tinted(paint).PassingHits();

    /// <summary>A short strip, as holds a paper to its board.</summary>
    public static Image Tape(this Component parent, float width = 84, float height = 28) =>
        parent.Sliced("Tape").Top(top: -height / 2, width: width, height: height).PassingHits().OutOfLine().Turned(2);

    /// <summary>A strip across the upper edge of its parent, as long as the heading on it.</summary>
    public static Label TapedHeading(this Component parent, string text) =>
        parent.Tape(height: 56).Row(padding: Border.Of(sides: 36, bottom: 2)).HugWidth().Turned(1).Text("Heading", text, Letters.Heading.Centered.OneLine);

    /// <summary>What a rounded thing as large as its parent casts. Add it before that thing.</summary>
    public static Image Shadow(this Component parent) =>
        parent.Sliced("Shadow").Stretch(left: -20, right: -20, top: -12, bottom: -28).Tinted(Color.White.WithAlpha(0.45f)).PassingHits().OutOfLine();

    /// <summary>A thin line between the rows of a column.</summary>
    public static Image Rule(this Component column) => column.Area("Rule", Paints.Cut.WithAlpha(0.35f)).Sized(height: 2).PassingHits();

    private static RectTransform Sheet(this EngineObject home, string picture)
    {
        var sheet = home.Area(Color.Clear).RectTransform;
        sheet.Sliced(picture).Named("Sheet").Stretch(left: -14, right: -14, top: -8, bottom: -20).PassingHits().OutOfLine();
        return sheet;
    }
}
