/*
 * Each late update derives the bar's length and place from the view's viewport, content and scroll
 * position, along whichever axis it scrolls.
 */
using Engine.Ui.Controls;

namespace Cardboard;

/// <summary>A thin bar at the edge of a list, which tells that there is more and where.</summary>
internal sealed class ScrollMark : UiComponent
{
    private const float Thickness = 5;
    private const float Margin = 3;
    private const float LeastLength = 32;

    [Authored]
    public ScrollView View { get; set; } = null!;

    /// <summary>
    /// Stays hidden until OnLateUpdate has measured the view.
    /// </summary>
    protected override void OnEnabled() => GetComponent<Image>()!.Enabled = false;

    protected override void OnLateUpdate()
    {
        var axis = View.IsVertical ? 1 : 0;
        var (room, whole) = (View.Viewport.Size[axis], View.Content?.Size[axis] ?? 0);
        // At 32 units or less, even the shortest bar wouldn't fit.
        var hasMore = GetComponent<Image>()!.Enabled = whole > room + 1 && room > LeastLength;
        if (!hasMore)
            return;

        // Room 400 over content 1000 gives 160; over 8000, 20 is raised to 32.
        var length = MathF.Max(LeastLength, room * room / whole);
        // With that 160, position 1 starts at 237 and ends at 397, Margin short of the edge.
        var start = Margin + Math.Clamp(View.NormalizedPosition[axis], 0, 1) * (room - length - 2 * Margin);
        if (View.IsVertical)
            this.BottomRight(right: Margin, bottom: start, width: Thickness, height: length);
        else
            this.BottomLeft(left: start, bottom: Margin, width: length, height: Thickness);
    }
}
