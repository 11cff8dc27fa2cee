using System.Numerics;

namespace Halix;

/// <summary>
/// Draws a sprite as a ribbon of segments whose thickness wavers, like a flame or a beam. Its two ends, as far as the
/// sprite's border reaches, are segments of their own.
/// </summary>
/// <param name="along">The direction in which the ribbon runs.</param>
public abstract class NoiseEffect(Axis along) : ImageEffect
{
    private float _value;

    /// <summary>The segments between its ends.</summary>
    [Authored]
    public int Parts { get; set; }

    [Authored]
    public float Speed { get; set; } = 1;

    /// <summary>The scale of its thickness where the noise is 0.</summary>
    [Authored]
    public float From { get; set; } = 1;

    /// <summary>The same where the noise is 1, at full power.</summary>
    [Authored]
    public float To { get; set; } = 1.5f;

    [Authored]
    public float Power { get; set; } = 1;

    protected override void OnUpdate()
    {
        _value += World.Clock.Delta * Speed;
        Image.MarkChanged();
    }

    protected override void Modify(Mesh mesh)
    {
        if (Image.ShownSprite is not { } sprite)
            return;

        var (area, shown) = (Lengthwise(RectTransform.Rect), Lengthwise(ShareOfTexture(sprite)));
        var (startCap, endCap) = along == Axis.Horizontal ? (sprite.Border.Left, sprite.Border.Right) : (sprite.Border.Bottom, sprite.Border.Top);
        var textureLength = along == Axis.Horizontal ? sprite.Texture.Width : sprite.Texture.Height;
        var firstScale = ScaleAt(0, 0);
        var lastScale = ScaleAt(Parts + 1, Parts + 1);

        mesh.Clear();
        var before = Rib(area.XMin, shown.XMin, firstScale);
        ReachTo(Rib(area.XMin + startCap, shown.XMin + startCap / textureLength, firstScale));
        for (var i = 1; i < Parts; i++)
            ReachTo(Rib(area.XMin + startCap + (area.Width - startCap - endCap) / Parts * i, shown.XMin + shown.Width / Parts * i, ScaleAt(i * i, -i * i)));
        ReachTo(Rib(area.XMax - endCap, shown.XMax - endCap / textureLength, lastScale));
        ReachTo(Rib(area.XMax, shown.XMax, lastScale));

        (Vertex Low, Vertex High) Rib(float place, float inTexture, float scale) => (
            Corner(new Vector2(place, area.YMin * scale), new Vector2(inTexture, shown.YMin)),
            Corner(new Vector2(place, area.YMax * scale), new Vector2(inTexture, shown.YMax)));

        void ReachTo((Vertex Low, Vertex High) next)
        {
            mesh.AddQuad(before.Low, before.High, next.High, next.Low);
            before = next;
        }
    }

    private float ScaleAt(float x, float y) => From + (To - From) * Noise.At(_value + x, _value + y) * Power;

    private Vertex Corner(Vector2 place, Vector2 inTexture) => new(new Vector3(Lengthwise(place), 0), Image.Color, Lengthwise(inTexture));

    /// <summary>Makes x the direction of the ribbon; and back again.</summary>
    private Vector2 Lengthwise(Vector2 point) => along == Axis.Horizontal ? point : new Vector2(point.Y, point.X);

    private Rect Lengthwise(Rect area) => new(Lengthwise(area.Position), Lengthwise(area.Size));
}

/// <summary>Runs from left to right; its height wavers.</summary>
public sealed class UIHorizontalNoise() : NoiseEffect(Axis.Horizontal);
