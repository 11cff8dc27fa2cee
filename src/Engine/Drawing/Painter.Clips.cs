using Engine.Drawing.Frames;
using Engine.Geometry;
using SkiaSharp;

namespace Engine.Drawing;

public sealed partial class Painter
{
    private readonly List<(SKRect Visible, bool IsCutSquare)> outerClips = [];
    private SKRect visible;

    /// <summary>Whether the visible part is all of that rectangle.</summary>
    private bool isCutSquare;

    /// <summary>How many clips and masks are open, to <see cref="ReturnTo"/> that state.</summary>
    internal (int Saves, int Clips) Depth => (canvas.SaveCount, outerClips.Count);

    /// <summary>Until <see cref="PopClip"/>, only what lies inside this area shows.</summary>
    public void PushClip(Rect area)
    {
        outerClips.Add((visible, isCutSquare));
        canvas.Save();
        isCutSquare &= placement.IsUpright;
        var bounds = placement.Bounds(area);
        if (placement.IsUpright)
            canvas.ClipRect(bounds = WholePixels(bounds));
        else
            ClipTo(Outline(area));

        visible = visible.IntersectsWith(bounds) ? SKRect.Intersect(visible, bounds) : SKRect.Empty;
        NoteLook(visible, placement.IsUpright ? Step(nameof(PushClip)).And(bounds) : Step(nameof(PushClip)).And(area).And(placement.Upwards()));
    }

    /// <summary>Until <see cref="PopClip"/>, everything is out of view.</summary>
    internal void PushCover()
    {
        outerClips.Add((visible, isCutSquare));
        canvas.Save();
        canvas.ClipRect(SKRect.Empty);
        visible = FrameRecorder.Nowhere;
    }

    public void PopClip()
    {
        NoteLook(visible, Step(nameof(PopClip)));
        canvas.Restore();
        ReturnToOuterClip();
    }

    /// <summary>What is drawn from here on is cut to the shape drawn between <see cref="ShapeMask"/> and <see cref="EndMask"/>.</summary>
    public void BeginMask()
    {
        Note(visible, Step(nameof(BeginMask)));
        canvas.SaveLayer(visible, null);
    }

    /// <param name="inverse">Whether it shows outside the shape instead.</param>
    /// <param name="around">An area that holds the whole shape. Knowing it spares work.</param>
    public void ShapeMask(bool inverse = false, Rect? around = null)
    {
        var touched = inverse && around is { } area ? SKRect.Intersect(visible, placement.Bounds(area)) : visible;
        Note(visible, Step(nameof(ShapeMask)).And(inverse ? 1 : 0));
        paint.Color = SKColors.Black;
        paint.BlendMode = inverse ? SKBlendMode.DstOut : SKBlendMode.DstIn;
        canvas.SaveLayer(touched, paint);
        paint.BlendMode = SKBlendMode.SrcOver;
    }

    public void EndMask()
    {
        Note(visible, Step(nameof(EndMask)));
        canvas.Restore();
        canvas.Restore();
    }

    /// <summary>Closes what drawing that failed has left open.</summary>
    internal void ReturnTo((int Saves, int Clips) depth)
    {
        canvas.RestoreToCount(depth.Saves);
        while (outerClips.Count > depth.Clips)
            ReturnToOuterClip();
        paint.Reset();
    }

    internal static SKPath Outline(Rect area)
    {
        using var builder = new SKPathBuilder();
        builder.AddRect(SKRect.Create(area.X, area.Y, area.Width, area.Height));
        return builder.Detach();
    }

    private static Fingerprint Step(string name) => default(Fingerprint).And(name.GetHashCode());

    private void ReturnToOuterClip()
    {
        (visible, isCutSquare) = outerClips[^1];
        outerClips.RemoveAt(outerClips.Count - 1);
    }

    /// <summary>Brings a fresh canvas to the clips that are open.</summary>
    private void CutAgain()
    {
        foreach (var outer in outerClips)
        {
            canvas.ClipRect(outer.Visible);
            canvas.Save();
        }

        canvas.ClipRect(visible);
    }

    private SKPath OnScreen(SKPath outline)
    {
        using (outline)
        using (var builder = new SKPathBuilder())
        {
            builder.AddPath(outline, placement.Upwards());
            return builder.Detach();
        }
    }

    private void ClipTo(SKPath outline)
    {
        using var path = OnScreen(outline);
        canvas.ClipPath(path, antialias: true);
    }
}
