using Engine.Cameras;
using Engine.Drawing;
using Engine.Geometry;
using Engine.Objects;

namespace Engine.Ui;

/// <summary>Goes through a canvas in hierarchy order and draws its graphics, later ones on top.</summary>
internal readonly struct CanvasDrawing(Painter painter, Camera? camera)
{
    public void Draw(Transform place, float opacity)
    {
        if (!place.Object.ActiveSelf)
            return;

        var part = place as RectTransform;
        if (part?.Canvas is { Enabled: false })
            return;

        if (part?.Group is { } group)
            DrawGroup(part, group, opacity * group.Alpha);
        else
            DrawAll(place, opacity);
    }

    /// <summary>Goes through it only if it shows, or if it isn't known yet how far it reaches: what is clear takes hits too.</summary>
    private void DrawGroup(RectTransform part, CanvasGroup group, float opacity)
    {
        painter.Place(part.LocalToWorld);
        if (group.ReachFor(camera) is { } known)
        {
            if (painter.IsVisible(known) && opacity > 0)
                DrawAll(part, opacity);
            return;
        }

        var outer = painter.BeginReach();
        DrawAll(part, opacity);
        painter.Place(part.LocalToWorld);
        group.Reach = painter.EndReach(outer) is { } area ? new GroupReach(area, part.Rect.Size, camera?.Layers) : null;
    }

    private void DrawAll(Transform place, float opacity)
    {
        var part = place as RectTransform;
        if (part?.Mask is { } mask)
        {
            DrawMasked(part, mask, opacity);
            return;
        }

        DrawGraphic(part, opacity);
        DrawChildren(place, opacity);
    }

    private void DrawMasked(RectTransform part, Mask mask, float opacity)
    {
        if (mask.ShowsShape)
            DrawGraphic(part, opacity);

        // Layers as large as the screen would cost more than all that is drawn into them.
        var area = part.Graphic is null or Image { HasOwnMesh: false } && !part.MayHaveEffects ? part.Rect : (Rect?)null;
        if (mask.IsInverse || area == null)
        {
            DrawShaped(part, mask, area, opacity);
            return;
        }

        painter.Place(part.LocalToWorld);
        painter.PushClip(part.Rect);
        if (part.Graphic is null or Image { ShownSprite: null })
            DrawChildren(part, opacity);
        else
            DrawShaped(part, mask, area, opacity);
        painter.PopClip();
    }

    /// <param name="area">What holds the whole shape, if that is known.</param>
    private void DrawShaped(RectTransform part, Mask mask, Rect? area, float opacity)
    {
        painter.BeginMask();
        DrawChildren(part, opacity);
        painter.Place(part.LocalToWorld);
        painter.ShapeMask(mask.IsInverse, area);
        if (part.Graphic is { } shape)
            DrawOrLeaveOut(shape, 1);
        else
            painter.DrawRect(part.Rect, Color.White);
        painter.EndMask();
    }

    private void DrawGraphic(RectTransform? part, float opacity)
    {
        if (part?.Graphic is not { } graphic || camera?.Shows(part.Object.Layer) == false)
            return;

        painter.Place(part.LocalToWorld);
        if (graphic.TakesHits)
            painter.Reach(part.Rect);
        DrawOrLeaveOut(graphic, opacity);
    }

    /// <summary>A graphic that fails, as one whose picture can't be read, costs the frame nothing but itself.</summary>
    private void DrawOrLeaveOut(Graphic graphic, float opacity)
    {
        var depth = painter.Depth;
        try
        {
            graphic.Draw(painter, opacity);
        }
        catch (Exception error)
        {
            painter.ReturnTo(depth);
            graphic.World.Log.Write(error);
        }
    }

    private void DrawChildren(Transform place, float opacity)
    {
        foreach (var child in place.Children)
        {
            if (child is not RectTransform { Canvas.SortsItself: true })
                Draw(child, opacity);
        }
    }
}
