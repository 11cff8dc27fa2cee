using System.Numerics;
using Engine.Geometry;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Where the plane that a picture lies in appears on the canvas, whose rows run downwards.</summary>
internal readonly struct Placement
{
    private const float Upright = 1e-4f;

    private readonly Vector3 x;
    private readonly Vector3 y;
    private readonly Vector3 origin;

    /// <param name="toScreen">From the plane's points to screen pixels, y upwards.</param>
    public Placement(in Matrix4x4 toScreen, float screenHeight)
    {
        x = new Vector3(toScreen.M11, screenHeight * toScreen.M14 - toScreen.M12, toScreen.M14);
        y = new Vector3(toScreen.M21, screenHeight * toScreen.M24 - toScreen.M22, toScreen.M24);
        origin = new Vector3(toScreen.M41, screenHeight * toScreen.M44 - toScreen.M42, toScreen.M44);
        if (x.Z != 0 || y.Z != 0 || origin.Z == 0)
            return;

        x /= origin.Z;
        y /= origin.Z;
        origin /= origin.Z;
        IsUpright = MathF.Abs(x.Y) <= Upright * MathF.Abs(x.X) && MathF.Abs(y.X) <= Upright * MathF.Abs(y.Y);
    }

    /// <summary>Whether it is neither turned nor seen from the side, so that its rectangles stay rectangles.</summary>
    public bool IsUpright { get; }

    /// <summary>About how many pixels one unit along each axis takes near a point.</summary>
    public Vector2 ScaleAt(Vector2 point)
    {
        var depth = MathF.Abs(origin.Z + x.Z * point.X + y.Z * point.Y);
        return new Vector2(new Vector2(x.X, x.Y).Length(), new Vector2(y.X, y.Y).Length()) / depth;
    }

    /// <summary>−1 along an axis that it shows backwards.</summary>
    public Vector2 Mirror => new(x.X < 0 ? -1 : 1, y.Y > 0 ? -1 : 1);

    /// <summary>For drawing whose own rows run downwards, set at a point of the plane.</summary>
    public SKMatrix Downwards(Vector2 at) => Matrix(x, -y, origin + x * at.X + y * at.Y);

    public SKMatrix Upwards() => Matrix(x, y, origin);

    /// <summary>The smallest upright rectangle on the canvas around an area; empty when some of it lies behind the camera.</summary>
    public SKRect Bounds(Rect area)
    {
        Span<Vector2> corners = [area.Min, new(area.X, area.YMax), area.Max, new(area.XMax, area.Y)];
        for (var i = 0; i < corners.Length; i++)
        {
            var point = origin + x * corners[i].X + y * corners[i].Y;
            if (point.Z <= 0)
                return SKRect.Empty;
            corners[i] = new Vector2(point.X, point.Y) / point.Z;
        }

        var bounds = Rect.Around(corners);
        return new SKRect(bounds.X, bounds.Y, bounds.XMax, bounds.YMax);
    }

    /// <summary>The area that an upright plane shows in a rectangle of the canvas.</summary>
    public Rect AreaOf(SKRect bounds) => Rect.Around(
        new Vector2((bounds.Left - origin.X) / x.X, (bounds.Top - origin.Y) / y.Y),
        new Vector2((bounds.Right - origin.X) / x.X, (bounds.Bottom - origin.Y) / y.Y));

    private static SKMatrix Matrix(Vector3 x, Vector3 y, Vector3 origin) => new(x.X, y.X, origin.X, x.Y, y.Y, origin.Y, x.Z, y.Z, origin.Z);
}
