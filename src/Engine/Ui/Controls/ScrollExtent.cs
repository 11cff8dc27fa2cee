using System.Numerics;
using Engine.Geometry;

namespace Engine.Ui.Controls;

/// <summary>How content lies behind a view, in the view's own space.</summary>
internal readonly record struct ScrollExtent(Rect View, Rect Content)
{
    private const float Tolerance = 0.01f;

    private Vector2 Hidden => Content.Size - View.Size;

    /// <summary>
    /// 0 at the left and the bottom, 1 at the right and the top, beyond them when it is pulled too far. Content that
    /// hides nothing is at its start, left and top, unless it was moved past it.
    /// </summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            var hidden = Hidden;
            var start = View.Min - Content.Min;
            return new Vector2(
                hidden.X > 0 ? start.X / hidden.X : start.X > 0 ? 1 : 0,
                hidden.Y > 0 ? start.Y / hidden.Y : Content.YMax > View.YMax ? 0 : 1);
        }
    }

    /// <param name="content">Smaller content counts as large as the view, grown about its pivot, so that it rests there.</param>
    public static ScrollExtent Measure(RectTransform view, RectTransform content)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        Span<Vector2> seen = stackalloc Vector2[4];
        content.GetWorldCorners(corners);
        Matrix4x4.Invert(view.LocalToWorld, out var toView);
        for (var i = 0; i < corners.Length; i++)
        {
            var corner = Vector3.Transform(corners[i], toView);
            seen[i] = new Vector2(corner.X, corner.Y);
        }

        var area = Rect.Around(seen);
        var missing = Vector2.Max(view.Rect.Size - area.Size, Vector2.Zero);
        return new ScrollExtent(view.Rect, new Rect(area.Position - missing * content.Pivot, area.Size + missing));
    }

    /// <summary>The way back, for content that shows a gap at one of its ends after it has moved by this much.</summary>
    public Vector2 WayBack(Vector2 move) => new(
        WayBack(Content.XMin + move.X, Content.XMax + move.X, View.XMin, View.XMax),
        WayBack(Content.YMin + move.Y, Content.YMax + move.Y, View.YMin, View.YMax));

    /// <summary>How far the content must move to reach a position.</summary>
    public Vector2 WayTo(Vector2 normalizedPosition) => View.Min - normalizedPosition * Vector2.Max(Hidden, Vector2.Zero) - Content.Min;

    public bool IsAbout(ScrollExtent other) =>
        Vector2.Distance(View.Min, other.View.Min) + Vector2.Distance(View.Max, other.View.Max)
        + Vector2.Distance(Content.Min, other.Content.Min) + Vector2.Distance(Content.Max, other.Content.Max) < Tolerance;

    private static float WayBack(float contentMin, float contentMax, float viewMin, float viewMax)
    {
        if (contentMin > viewMin)
            return viewMin - contentMin;
        return contentMax < viewMax ? viewMax - contentMax : 0;
    }
}
