using System.Numerics;
using Engine.Drawing;

namespace Tool.Art.Colors;

/// <summary>A colour as eyes judge it: equal steps of its numbers look equally large. Its lightness runs from 0 to 1.</summary>
internal readonly record struct Paint(float Lightness, float GreenToRed, float BlueToYellow)
{
    public static Paint From(Color color) => FromLight(new Vector3(ToLight(color.R), ToLight(color.G), ToLight(color.B)));

    /// <param name="light">Shares of red, green and blue light.</param>
    public static Paint FromLight(Vector3 light)
    {
        var l = MathF.Cbrt(Vector3.Dot(light, new Vector3(0.41222147f, 0.53633254f, 0.05144599f)));
        var m = MathF.Cbrt(Vector3.Dot(light, new Vector3(0.2119035f, 0.6806995f, 0.10739696f)));
        var s = MathF.Cbrt(Vector3.Dot(light, new Vector3(0.08830246f, 0.28171884f, 0.6299787f)));
        return new Paint(
            0.21045426f * l + 0.7936178f * m - 0.004072047f * s,
            1.9779985f * l - 2.4285922f * m + 0.4505937f * s,
            0.025904037f * l + 0.78277177f * m - 0.80867577f * s);
    }

    public static float ToLight(float channel) => channel <= 0.04045f ? channel / 12.92f : MathF.Pow((channel + 0.055f) / 1.055f, 2.4f);

    /// <summary>Below 0.02 nobody sees a difference.</summary>
    public float DistanceTo(Paint other) => Vector3.Distance(AsVector(), other.AsVector());

    /// <summary>The same colour under more or less light. Where no screen can show it, it becomes greyer, not another colour.</summary>
    public Color Lit(float change)
    {
        for (var colorfulness = 1f; ; colorfulness -= 0.02f)
        {
            var light = new Paint(Lightness + change, GreenToRed * colorfulness, BlueToYellow * colorfulness).ToLight();
            if (colorfulness <= 0 || Vector3.Clamp(light, Vector3.Zero, Vector3.One) == light)
                return new Color(FromLight(light.X), FromLight(light.Y), FromLight(light.Z));
        }
    }

    private static float FromLight(float light) => light <= 0.0031308f ? 12.92f * light : 1.055f * MathF.Pow(light, 1 / 2.4f) - 0.055f;

    private Vector3 AsVector() => new(Lightness, GreenToRed, BlueToYellow);

    private Vector3 ToLight()
    {
        var l = Cube(Lightness + 0.39633778f * GreenToRed + 0.21580376f * BlueToYellow);
        var m = Cube(Lightness - 0.10556135f * GreenToRed - 0.06385417f * BlueToYellow);
        var s = Cube(Lightness - 0.08948418f * GreenToRed - 1.2914855f * BlueToYellow);
        return new Vector3(4.0767417f * l - 3.3077116f * m + 0.23096993f * s, -1.268438f * l + 2.6097574f * m - 0.3413194f * s, -0.0041960863f * l - 0.7034186f * m + 1.7076147f * s);
    }

    private static float Cube(float number) => number * number * number;
}
