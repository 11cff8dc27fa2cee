using System.Numerics;
using Engine.Geometry;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>The share of a picture that shows: from an edge to the one across, or as a sector that opens from that edge.</summary>
public readonly record struct Fill(FillMethod Method, float Amount, Edge Start = Edge.Left, bool Clockwise = true)
{
    private const int StepsOfFullCircle = 64;

    /// <summary>What of the area shows.</summary>
    internal SKPath Outline(Rect area)
    {
        var amount = Math.Clamp(Amount, 0, 1);
        return Method == FillMethod.Radial ? Sector(area, amount) : Strip(area, amount);
    }

    private SKPath Strip(Rect area, float amount)
    {
        var size = Method == FillMethod.Horizontal ? new Vector2(area.Width * amount, area.Height) : new Vector2(area.Width, area.Height * amount);
        var position = Start is Edge.Right or Edge.Top ? area.Max - size : area.Min;
        return Painter.Outline(new Rect(position, size));
    }

    private SKPath Sector(Rect area, float amount)
    {
        var radius = area.Size.Length();
        var start = Start switch
        {
            Edge.Left => MathF.PI,
            Edge.Bottom => -MathF.PI / 2,
            Edge.Right => 0,
            _ => MathF.PI / 2,
        };
        var turn = MathF.Tau * amount * (Clockwise ? -1 : 1);
        var steps = (int)MathF.Ceiling(StepsOfFullCircle * amount);

        var points = new SKPoint[steps + 2];
        points[0] = new SKPoint(area.Center.X, area.Center.Y);
        for (var i = 0; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos(start + turn * i / Math.Max(1, steps));
            points[i + 1] = points[0] + new SKPoint(cos * radius, sin * radius);
        }

        using var builder = new SKPathBuilder();
        builder.AddPoly(points, close: true);
        return builder.Detach();
    }
}
