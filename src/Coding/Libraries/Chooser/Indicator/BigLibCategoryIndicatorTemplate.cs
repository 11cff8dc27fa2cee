/*
 * Builds the indicator in code: a canvas, a square paper note with an icon plate and a strip of
 * tape, and last the view, which is given the plate to show sprites on.
 */
using Cardboard;
using ZIB.Customization.Views;

namespace Programming;

/// <summary>A note that is taped on below the back button.</summary>
internal static class BigLibCategoryIndicatorTemplate
{
    private const float Side = 112;

    public static void Build(EngineObject home)
    {
        var canvas = home.Canvas(CanvasOrder.GlobalBackButton);
        // Touches pass through the note to what lies beneath.
        canvas.TakesHits = false;
        var note = canvas.Paper("Note").TopLeft(left: 24, top: 148, width: Side, height: Side).PivotAt(x: 0.5f, y: 0.5f);
        var icon = note.IconPlate(Side - Sizes.Wide).Center(y: -2);
        note.Tape(width: 64, height: 24);
        canvas.With<BigLibCategoryIndicatorView>(view => view.IconImage = icon);
    }
}
