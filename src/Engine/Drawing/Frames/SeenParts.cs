using SkiaSharp;

namespace Engine.Drawing.Frames;

/// <summary>Finds what of each step can be seen in a band: in a scene of many layers, opaque pictures hide most of those below them.</summary>
internal sealed class SeenParts
{
    /// <summary>To leave out less costs more than to draw it.</summary>
    private const int LeastHidden = 64;

    private readonly List<(int Step, SKRectI Part)> parts = [];
    private readonly List<(int Left, int Right)> hidden = [];

    /// <returns>In the order in which they are drawn; the list is used again for the next band.</returns>
    public List<(int Step, SKRectI Part)> Find(List<FrameStep> frame, SKRectI band)
    {
        parts.Clear();
        hidden.Clear();
        for (var i = frame.Count - 1; i >= 0; i--)
        {
            var step = frame[i];
            if (!step.Area.IntersectsWith(band))
                continue;

            var area = SKRectI.Ceiling(SKRect.Intersect(step.Area, band), true);
            AddSeen(i, area);
            if (step.Area.Top > band.Top || step.Area.Bottom < band.Bottom)
                continue;

            var (left, right) = step.FindHidden(band.Top, band.Bottom);
            (left, right) = (Math.Max(left, (int)MathF.Ceiling(step.Area.Left)), Math.Min(right, (int)step.Area.Right));
            if (right - left >= LeastHidden)
                Hide(left, right);
        }

        parts.Reverse();
        return parts;
    }

    private void AddSeen(int step, SKRectI area)
    {
        var left = area.Left;
        foreach (var run in hidden)
        {
            if (run.Left > left && left < area.Right)
                parts.Add((step, area with { Left = left, Right = Math.Min(run.Left, area.Right) }));
            left = Math.Max(left, run.Right);
        }

        if (left < area.Right)
            parts.Add((step, area with { Left = left }));
    }

    /// <summary>Runs stay in order, and those that touch become one.</summary>
    private void Hide(int left, int right)
    {
        var i = 0;
        while (i < hidden.Count && hidden[i].Right < left)
            i++;
        while (i < hidden.Count && hidden[i].Left <= right)
        {
            (left, right) = (Math.Min(left, hidden[i].Left), Math.Max(right, hidden[i].Right));
            hidden.RemoveAt(i);
        }

        hidden.Insert(i, (left, right));
    }
}
