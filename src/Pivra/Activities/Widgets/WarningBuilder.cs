using Cardboard;
using Pivra;

namespace Halix;

/// <summary>
/// A note below the play control. Strips begin at the left, where they are started, and only the longest end here. Pointers
/// pass through it to the blocks.
/// </summary>
public static class WarningBuilder
{
    public static void Build(World world)
    {
        var canvas = world.PanelCanvas("WarningCanvas", CanvasOrder.Toolbar);
        canvas.TakesHits = false;
        var note = canvas.Paper("Warning").TopRight(right: Sizes.Gap, top: PlayControls.Depth + Sizes.Wide, width: 148, height: 190);
        note.Picture("Instructions/EyeWarning", width: 96).Top(top: 18);
        note.Text("Text", "", Letters.Small.Bold.Centered).AlongBottom(height: 68, bottom: Sizes.Tight, left: Sizes.Tight, right: Sizes.Tight).Saying("Warning.Eyes");
        note.Tape();

        var slide = note.Slide(fromX: 200);
        slide.Curve = Motions.Springy;
        note.Panel<UIWarningPanel>(made => made.ShowHideModifier = slide).VisibleAtStart();
    }
}
