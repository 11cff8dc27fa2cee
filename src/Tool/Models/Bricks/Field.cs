using System.Numerics;

namespace Tool.Models.Bricks;

/// <summary>Distances from a point to simple forms around the origin: negative inside. Shapes are put together from them.</summary>
internal static class Field
{
    /// <summary>The radius of every edge.</summary>
    public const float Edge = 0.17f;

    /// <summary>What lies in both forms, with a round edge where they meet.</summary>
    public static float Cut(float one, float other, float edge = Edge)
    {
        var (a, b) = (one + edge, other + edge);
        return (a > 0 && b > 0 ? MathF.Sqrt(a * a + b * b) : float.MaxNative(a, b)) - edge;
    }

    public static float Slab(float at, float half) => MathF.Abs(at) - half;

    public static float Length(float x, float y) => MathF.Sqrt(x * x + y * y);

    public static float Rectangle(float x, float y, float halfX, float halfY, float corner = Edge) => Cut(Slab(x, halfX), Slab(y, halfY), corner);

    public static float Box(Vector3 at, Vector3 half) => Cut(Rectangle(at.X, at.Y, half.X, half.Y), Slab(at.Z, half.Z));

    public static float Oval(float x, float y, float halfX, float halfY) => Egg(new Vector3(x, y, 0), new Vector3(halfX, halfY, 1));

    public static float Egg(Vector3 at, Vector3 half)
    {
        var scaled = at / half;
        var reach = scaled.Length();
        return reach < 0.01f ? -float.MinNative(half.X, half.Y) : reach * (reach - 1) / (scaled / half).Length();
    }

    /// <summary>What lies to the right of one who walks from the first point to the second.</summary>
    public static float Side(float x, float y, Vector2 from, Vector2 to)
    {
        var along = Vector2.Normalize(to - from);
        return along.X * (y - from.Y) - along.Y * (x - from.X);
    }

    public static float Line(float x, float y, Vector2 from, Vector2 to)
    {
        var (point, along) = (new Vector2(x, y) - from, to - from);
        return (point - along * Math.Clamp(Vector2.Dot(point, along) / along.LengthSquared(), 0, 1)).Length();
    }

    /// <summary>Turns a point into the first of so many equal sectors, whose middle is the y axis.</summary>
    public static Vector2 Sector(float x, float y, int sectors)
    {
        var (sine, cosine) = MathF.SinCos(MathF.IEEERemainder(MathF.Atan2(x, y), MathF.Tau / sectors));
        return new Vector2(MathF.Abs(sine), cosine) * Length(x, y);
    }
}
