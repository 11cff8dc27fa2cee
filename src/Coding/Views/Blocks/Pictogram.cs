using System.Numerics;

namespace Programming;

/// <summary>A white picture on a block. The more the block lights up, the darker a shade around it keeps it readable.</summary>
internal sealed class Pictogram : Image
{
    private const float ShadeWidth = 2.6f;
    private const int Directions = 8;

    private BlockView? View => field ??= Object.GetComponentInParent<BlockView>();

    protected override void Draw(Painter painter, float opacity)
    {
        if (ShownSprite is { } sprite && View?.BlockViewBackgroundHandler.PictogramShade is { A: > 0 } shade)
            DrawShade(painter, sprite, shade.WithAlpha(shade.A * shade.A * opacity));
        base.Draw(painter, opacity);
    }

    private void DrawShade(Painter painter, Sprite sprite, Color shade)
    {
        var area = ShownArea;
        for (var i = 0; i < Directions; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / Directions);
            painter.DrawSprite(sprite, new Rect(area.Position + (new Vector2(cos, sin) * ShadeWidth), area.Size), shade);
        }
    }
}
