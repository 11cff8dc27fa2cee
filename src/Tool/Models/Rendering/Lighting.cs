using System.Numerics;
using Tool.Models.Bricks;

namespace Tool.Models.Rendering;

/// <summary>One broad lamp above, a little before and left of the eye, in a bright room. Both are many small lights, each with its own shadow.</summary>
internal sealed class Lighting
{
    /// <summary>How many cells beside a model its shadow on the table has ended.</summary>
    public const float ShadowReach = 2.5f;

    private const int LampLights = 12;
    private const int RoomLights = 40;
    private const float GoldenAngle = 137.508f;

    private readonly DepthMap[] lamp;
    private readonly DepthMap[] room;
    private readonly Vector3 toEye;
    private readonly Vector3 toLamp;
    private readonly Vector3 toGlint;
    private readonly Bounds[] boxes;

    public Lighting(IReadOnlyList<Solid> solids, View eye)
    {
        var middle = new View(eye.Turn - 32, 56);
        (toEye, toLamp) = (eye.Toward, middle.Toward);
        toGlint = Vector3.Normalize(toEye + toLamp);
        boxes = [.. solids.Where(solid => solid.Shape != Devices.Cable).Select(solid => solid.Bounds)];
        lamp = Shine(LampLights, 13, light =>
        {
            var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(light * GoldenAngle));
            var spread = 8 * MathF.Sqrt((light + 0.5f) / LampLights);
            return new View(middle.Turn + 1.8f * spread * sine, middle.Tilt + spread * cosine);
        });
        room = Shine(RoomLights, 7, light => new View(eye.Turn + light * GoldenAngle, float.RadiansToDegrees(MathF.Asin(1.1f * (light + 0.5f) / RoomLights - 0.1f))));

        DepthMap[] Shine(int lights, float scale, Func<int, View> from) =>
            [.. Enumerable.Range(0, lights).AsParallel().AsOrdered().Select(light => new DepthMap(solids, Frame.Around(solids, from(light), scale, 0.3f)))];
    }

    /// <summary>How much of the lamp (x) and of the room (y) reaches a point of a surface.</summary>
    public Vector2 Reaching(Vector3 point, Vector3 normal) => new(Share(lamp, point + 0.1f * normal, normal), Share(room, point + 0.17f * normal, normal));

    public Vector3 Shade(Vector3 paint, Vector3 normal, Vector2 reaching)
    {
        var facing = MathF.Max(0, Vector3.Dot(normal, toEye));
        var direct = 0.5f * reaching.X * MathF.Max(0, Vector3.Dot(normal, toLamp));
        var around = (0.45f + 0.06f * normal.Y + 0.3f * facing) * (0.2f + 0.8f * reaching.Y);

        // What gets into a corner has come off the bricks around it, so that shade is deep in colour and never grey.
        var bounced = 0.3f * MathF.Max(0, 1 - direct - around) * paint * paint * new Vector3(1, 0.85f, 0.7f);
        var glint = MathF.Max(0, Vector3.Dot(normal, toGlint));
        var gloss = reaching.X * (0.3f * MathF.Pow(glint, 70) + 0.035f * MathF.Pow(glint, 8)) + 0.07f * reaching.Y * MathF.Pow(1 - facing, 4);
        return paint * (new Vector3(direct + around) + bounced) + new Vector3(gloss);
    }

    /// <summary>How dark the table is at a point, from 0 to 1.</summary>
    public float ShadowOn(Vector3 table)
    {
        var beside = float.MaxValue;
        foreach (var box in boxes)
            beside = MathF.Min(beside, ((table - Vector3.Clamp(table, box.Min, box.Max)) * new Vector3(1, 0.12f, 1)).Length());

        var left = 1 - beside / ShadowReach;
        if (left <= 0)
            return 0;

        var dark = Vector2.One - Reaching(table, Vector3.UnitY);
        return left * left * (3 - 2 * left) * (0.14f * dark.X + 0.5f * dark.Y * dark.Y + 0.1f * dark.Y);
    }

    private static float Share(DepthMap[] lights, Vector3 point, Vector3 normal)
    {
        var (seen, all) = (0.05f, 0.1f);
        foreach (var light in lights)
        {
            var slant = Vector3.Dot(normal, light.Frame.View.Toward);
            if (slant > 0)
                (seen, all) = (seen + slant * light.Sees(point), all + slant);
        }

        return seen / all;
    }
}
