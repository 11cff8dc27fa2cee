using Engine.Drawing.Frames;
using Engine.Geometry;
using SkiaSharp;

namespace Engine.Drawing;

public sealed partial class Painter
{
    private SKRect reached = FrameRecorder.Nowhere;

    /// <summary>Begins to note how far what is drawn from now on reaches, whether or not it can be seen.</summary>
    /// <returns>What was noted before, to be given back to <see cref="EndReach"/>.</returns>
    internal SKRect BeginReach()
    {
        var outer = reached;
        reached = FrameRecorder.Nowhere;
        return outer;
    }

    /// <returns>The area in the present plane that holds all of it; none when the plane isn't seen straight, or not at all.</returns>
    internal Rect? EndReach(SKRect outer)
    {
        var inner = reached;
        reached = SKRect.Union(outer, inner);
        if (!placement.IsUpright || view is not { M14: 0, M24: 0, M34: 0, M44: 1 })
            return null;
        if (inner == FrameRecorder.Nowhere)
            return default(Rect);

        // What is moved to whole pixels may lie up to one further out.
        inner.Inflate(1, 1);
        var area = placement.AreaOf(inner);

        // Nothing can be measured in a plane that is scaled to nothing.
        return float.IsFinite(area.Width) && float.IsFinite(area.Height) ? area : null;
    }

    /// <summary>Notes an area that may stay empty, but belongs to what is drawn.</summary>
    internal void Reach(Rect area) => BoundsOf(area);

    private SKRect BoundsOf(Rect area)
    {
        var bounds = placement.Bounds(area);
        reached = SKRect.Union(reached, bounds);
        return bounds;
    }
}
