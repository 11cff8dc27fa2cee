using System.Numerics;

namespace Halix;

/// <summary>A shut box is tossed in, its flaps swing open, and it comes so near that its floor fills the screen.</summary>
internal sealed class BoxUnfolding : UIModifier
{
    private const float FarScale = 0.4f;
    private const float OpenAngle = 0.86f * MathF.PI;

    [Authored]
    public RectTransform Box { get; set; } = null!;

    /// <summary>It keeps its size on the screen, and is seen as through a growing window: pictures that zoom or turn cost too much time.</summary>
    [Authored]
    public RectTransform Floor { get; set; } = null!;

    /// <summary>Each turns about its pivot. They lie on top, and open first.</summary>
    [Authored]
    public Image[] LongFlaps { get; set; } = [];

    [Authored]
    public Image[] ShortFlaps { get; set; } = [];

    /// <summary>All that is out of sight when the box fills the screen, and then isn't drawn.</summary>
    [Authored]
    public EngineObject[] Outside { get; set; } = [];

    [Authored]
    public Graphic Shade { get; set; } = null!;

    public override void Reset(bool isReverse)
    {
        base.Reset(isReverse);
        DoAnimation(CurrentTime);
    }

    public override void DoAnimation(float normalizedTime)
    {
        var (tossed, near) = (Easing.Overshoot.At(Share(0, 0.34f)), Easing.InOut.At(Share(0.52f, 1)));
        Box.AnchoredPosition = new Vector2(0, (tossed - 1) * 0.8f * Box.Height);
        var scale = float.Lerp(FarScale, 1, near);
        Box.Scaled(scale);
        Floor.Scaled(1 / scale);

        Swing(LongFlaps, axis: 1, Share(0.26f, 0.58f));
        Swing(ShortFlaps, axis: 0, Share(0.4f, 0.7f));
        Shade.Enabled = normalizedTime < 1;
        foreach (var part in Outside)
            part.SetActive(normalizedTime < 1);

        float Share(float from, float to) => Math.Clamp((normalizedTime - from) / (to - from), 0, 1);
    }

    /// <summary>Seen from above a flap gets shorter and darker, and then grows to the other side, showing its bare inside.</summary>
    private static void Swing(Image[] flaps, int axis, float share)
    {
        var (upright, reach) = MathF.SinCos(OpenAngle * Easing.InOut.At(share));
        var (scale, light) = (Vector3.One, 1 - 0.22f * upright);
        scale[axis] = reach;
        foreach (var flap in flaps)
        {
            flap.Transform.LocalScale = scale;
            flap.Color = new Color(light, light, light);
            foreach (var print in flap.Transform.Children)
                print.Object.SetActive(reach > 0);
        }
    }
}
