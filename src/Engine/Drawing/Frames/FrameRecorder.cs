using SkiaSharp;

namespace Engine.Drawing.Frames;

/// <summary>Records what is drawn, in as many steps as it takes.</summary>
internal sealed class FrameRecorder : IDisposable
{
    /// <summary>Inside out, since even an empty rectangle meets what lies around it.</summary>
    public static readonly SKRect Nowhere = new(float.MaxValue, float.MaxValue, float.MinValue, float.MinValue);

    private readonly SKPictureRecorder recorder = new();
    private readonly List<FrameStep> steps = [];
    private SKRect frame;
    private SKRect reached;
    private SKRectI filled;

    public SKCanvas Begin(int width, int height)
    {
        Forget();
        frame = SKRect.Create(width, height);

        // The first step also clears what was there.
        reached = frame;
        return recorder.BeginRecording(frame, useRTree: true);
    }

    /// <summary>Notes how far the present step reaches.</summary>
    public void Reach(SKRect area) => reached = SKRect.Union(reached, area);

    /// <summary>Notes that the present step hides all that lies below it in this area, which ends at whole pixels.</summary>
    public void Fill(SKRect area)
    {
        if (area.Width * area.Height > (float)filled.Width * filled.Height)
            filled = SKRectI.Round(area);
    }

    /// <summary>Puts in a copy.</summary>
    /// <param name="area">What of the frame it may draw on.</param>
    /// <returns>A fresh canvas for what lies over it; none when nothing was drawn since the last copy.</returns>
    public SKCanvas? Insert(in PictureCopy copy, SKRect area)
    {
        var isNew = reached == Nowhere;
        if (!isNew)
            EndStep();
        steps.Add(new FrameStep(copy, area));
        reached = Nowhere;
        return isNew ? null : recorder.BeginRecording(frame, useRTree: true);
    }

    /// <returns>Holds until the next one begins.</returns>
    public List<FrameStep> End()
    {
        EndStep();
        return steps;
    }

    public void Dispose()
    {
        Forget();
        recorder.Dispose();
    }

    public void Forget()
    {
        steps.ForEach(static step => step.Forget());
        steps.Clear();
    }

    private void EndStep()
    {
        steps.Add(new FrameStep(recorder.EndRecording(), reached, filled));
        filled = default;
    }
}
