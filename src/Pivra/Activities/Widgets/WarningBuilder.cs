using Cardboard;
using Pivra;

namespace Halix;

/// <summary>A note at the left edge. Pointers pass through it to the blocks.</summary>
public static class WarningBuilder
{
    public static void Build(World world)
    {
        var canvas = world.PanelCanvas("WarningCanvas", CanvasOrder.Toolbar);
        canvas.TakesHits = false;
        var note = canvas.Paper("Warning").TopLeft(left: Sizes.Gap, top: 140, width: 148, height: 190);
        note.Picture("Instructions/EyeWarning", width: 96).Top(top: 18);
        note.Text("Text", "", Letters.Small.Bold.Centered).AlongBottom(height: 68, bottom: Sizes.Tight, left: Sizes.Tight, right: Sizes.Tight).Saying("Warning.Eyes");
        note.Tape();

        var slide = note.Slide(fromX: -200);
        slide.Curve = Motions.Springy;
        note.Panel<UIWarningPanel>(made => made.ShowHideModifier = slide).VisibleAtStart();
    }
}
