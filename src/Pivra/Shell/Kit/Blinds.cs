using System.Numerics;
using Cardboard;

namespace Halix;

public static class Blinds
{
    /// <summary>The share of the screen's height that it covers: below that there is just room for its tongue.</summary>
    private const float UsualReach = 0.86f;

    /// <summary>How far the closed board lies above the screen, so that not even its shadow shows.</summary>
    private const float Tucked = 20;

    private const float BelowHandle = 2 * Sizes.Cut;
    private const float TongueHeight = Sizes.Gap + Sizes.Button + BelowHandle;
    private const float FlickWay = 60;

    /// <summary>A board above the screen, of which only a tongue with a handle shows until that is pulled or tapped.</summary>
    /// <param name="x">Where the tongue hangs, from the middle of the screen.</param>
    /// <param name="reach">The share of the screen's height that it covers.</param>
    public static Blind Blind(this Component canvas, string name, Sign sign, Color? paint = null, float x = 0, float reach = UsualReach)
    {
        var root = canvas.Place(name).Stretch();
        var shade = root.Shade().With<CanvasGroup>();
        var content = root.Place("Content").Stretch();
        var tongue = content.Board("Tongue").Top(top: -2 * Tucked, x, width: 128, height: TongueHeight + 2 * Tucked);
        var key = tongue.Key("Handle", sign, paint).Bottom(bottom: BelowHandle, width: 96);
        key.With<Selectable>().Sounding();

        var board = content.Place("Above").Spanning(fromY: 1, toY: 1 + reach).Board("Board").Stretch(left: Sizes.Tight, right: Sizes.Tight, top: -Tucked, bottom: Tucked);
        var room = board.Place("Room").Stretch(left: Sizes.Wide, right: Sizes.Wide, top: Sizes.Wide + Tucked, bottom: Sizes.Wide + Sizes.Cut);
        var handle = key.With<DragDownButton>();
        var panel = root.With<DragDownPanel>(made =>
        {
            made.Handle = handle;
            made.ContentRect = content;
            made.CanvasGroup = shade;
            made.UseRelativePositioning = true;
            made.DownPosition = new Vector2(0, -reach);
            made.SnappingSpeed = Motions.Slow;
            made.Curve = Motions.Arriving;
            made.DropOffValue = FlickWay;
        });
        return new Blind(panel, room, tongue);
    }

    /// <summary>Lets its canvas lie among the host's buttons while it is closed, and over them as soon as it moves.</summary>
    public static Blind RisingOverPanels(this Blind blind, Canvas canvas)
    {
        blind.Panel.onStateChanged += state => canvas.Order = state == DragDownPanel.EState.Up ? CanvasOrder.Panels : CanvasOrder.PulledDown;
        return blind;
    }
}
