/*
 * Draws rings, dashes and arrows over the photo of a page. Points of the model go through the same
 * frame as the photo, which keeps the marks in register with it. Draw chooses the marks: a cable
 * page gets dashes and a ring, a page with bricks may get arrows. Each mark is built as a path and
 * ends in Stroke, which gives it an edge.
 */
using System.Numerics;
using SkiaSharp;
using Tool.Models.Bricks;
using Tool.Models.Rendering;
using Tool.Models.Rules;

namespace Tool.Models.Pictures;

/// <summary>What is drawn over a page's photo, where that alone would leave a child guessing.</summary>
internal sealed class PageMarks(SKCanvas canvas, Frame frame)
{
    private static readonly SKColor Yellow = new(0xffffcd2e);

    public void Draw(Page page)
    {
        if (page.Plugged is { } cable)
        {
            // Holds only the bricks, so that the cable can't hide itself when its points are
            // tested.
            var bricks = new DepthMap([.. page.Built.Select(brick => brick.Solid)], frame);
            DashWhereHidden(cable, bricks);
            // The way of a cable runs from the device to the hub. If bricks hide the way next to
            // the device's end, a wider ring goes around the whole device instead.
            if (page.Plug == Plug.Hub)
                Ring(cable.Way[^1], radius: 1);
            else if (bricks.Sees(cable.Way[1]) > 0)
                Ring(cable.Way[0], radius: 1);
            else
                Ring(cable.Device.Place.Middle, radius: 2);
        }

        // Only its lamp and button tell that the hub stands on its head, and lenses that look down aren't seen at all.
        foreach (var brick in page.Added)
        {
            // The hub's arrow starts from the middle of its face and bends over the side away from
            // the viewer. The sensor's bends towards the viewer and, from 0.42 to 0.95, covers
            // little more than the lower quarter circle.
            if (brick.Shape == Devices.Hub && brick.Top.Y < 0)
                Arrow(brick.Place.Middle + brick.Facing * brick.Size.Z / 2, Away(brick.Across), radius: 3.9f, (0.12f, 0.88f));
            else if (brick.Shape == Devices.Sensor && brick.Facing.Y < 0)
                Arrow(brick.Place.Middle, Near(brick.Top), radius: 2.3f, (0.42f, 0.95f));
        }
    }

    private Vector3 Near(Vector3 axis) => Vector3.Dot(axis, frame.View.Toward) < 0 ? -axis : axis;

    private Vector3 Away(Vector3 axis) => -Near(axis);

    private SKPoint At(Vector3 point) => frame.ToPixel(point).AsVector2();

    private void Ring(Vector3 middle, float radius)
    {
        using var ring = new SKPathBuilder();
        ring.AddCircle(At(middle).X, At(middle).Y, radius * frame.Scale);
        Stroke(ring, Yellow, Bitmaps.Ink, width: 8);
    }

    /// <summary>Along a part of the half circle that leads from above, over a side, to below.</summary>
    private void Arrow(Vector3 middle, Vector3 over, float radius, (float Start, float End) part)
    {
        const int Steps = 32;
        SKPoint[] bow =
        [
            .. from step in Enumerable.Range(0, Steps + 1)
               let turn = float.SinCosPi(float.Lerp(part.Start, part.End, (float)step / Steps))
               select At(middle + radius * (turn.CosPi * Vector3.UnitY + turn.SinPi * over)),
        ];
        // The direction back from the tip is taken over the last three pieces of the bow. Turned
        // by 0.6 radians either way, it gives the two barbs, 0.7 cells long.
        var back = 0.7f * frame.Scale * Vector2.Normalize(bow[^4] - bow[^1]);
        using var arrow = new SKPathBuilder();
        arrow.AddPoly(bow, close: false);
        arrow.AddPoly([Barb(0.6f), bow[^1], Barb(-0.6f)], close: false);
        Stroke(arrow, Yellow, Bitmaps.Ink, width: 12);

        SKPoint Barb(float radians) => bow[^1] + (SKPoint)Vector2.Transform(back, Matrix3x2.CreateRotation(radians));
    }

    private void DashWhereHidden(Cable cable, DepthMap bricks)
    {
        using var hidden = new SKPathBuilder();
        var wasHidden = false;
        foreach (var (from, to) in cable.Way.Zip(cable.Way.Skip(1)))
        {
            // Each piece is judged by its middle alone.
            var isHidden = bricks.Sees((from + to) / 2) == 0;
            // Only the start of a hidden run moves the pen, so the dashes run on evenly through
            // its pieces. If the second and third of four pieces are hidden, one line leads from
            // point 1 to point 3.
            if (isHidden && !wasHidden)
                hidden.MoveTo(At(from));
            if (isHidden)
                hidden.LineTo(At(to));
            wasHidden = isHidden;
        }

        // Round caps lengthen each dash by the width of the pen. At the edge's width of 12, 10 on
        // and 17 off become 22 and 5, so gaps remain.
        using var dashes = SKPathEffect.CreateDash([10, 17], 0);
        Stroke(hidden, Bitmaps.Ink, Bitmaps.Paper, width: 7, dashes);
    }

    private void Stroke(SKPathBuilder lines, SKColor colour, SKColor edge, float width, SKPathEffect? dashes = null)
    {
        using var path = lines.Detach();
        using var pen = new SKPaint { IsStroke = true, IsAntialias = true, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round, PathEffect = dashes };
        (pen.Color, pen.StrokeWidth) = (edge, width + 5);
        canvas.DrawPath(path, pen);
        (pen.Color, pen.StrokeWidth) = (colour, width);
        canvas.DrawPath(path, pen);
    }
}
