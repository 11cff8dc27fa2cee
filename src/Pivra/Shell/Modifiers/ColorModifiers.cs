namespace Halix;

/// <summary>Tints the graphic beside it. A curve that overshoots stops at the ends.</summary>
public abstract class ColorModifier<TGraphic> : CurveModifier<Color>
    where TGraphic : Graphic
{
    protected ColorModifier() => From = To = Color.White;

    private TGraphic? Target => field ??= GetComponent<TGraphic>();

    protected override Color ValueAt(float time) => Color.Lerp(From, To, Curve.At(time));

    protected override void Write(Color value) => Target?.Color = value;
}

public sealed class UIImageColorModifier : ColorModifier<Image>;
