using Engine.Cameras;
using Engine.Drawing;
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
        opacity *= part?.Group?.Alpha ?? 1;
        if (opacity <= 0 || part?.Canvas is { Enabled: false })
            return;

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

        painter.Place(part.LocalToWorld);
        if (!mask.IsInverse && part.Graphic is null or Image { ShownSprite: null, HasOwnMesh: false })
        {
            painter.PushClip(part.Rect);
            DrawChildren(part, opacity);
            painter.PopClip();
            return;
        }

        painter.BeginMask();
        DrawChildren(part, opacity);
        painter.ShapeMask(mask.IsInverse);
        painter.Place(part.LocalToWorld);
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
            Draw(child, opacity);
    }
}
