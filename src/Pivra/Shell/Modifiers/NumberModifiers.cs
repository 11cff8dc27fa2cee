using System.Numerics;

namespace Halix;

/// <summary>Animates a number. A reset writes what the curve says at its start.</summary>
public abstract class NumberModifier : CurveModifier<float>
{
    protected override float ValueAt(float time) => Between(time);

    protected override float StartValue(bool isReverse) => Between(CurrentTime);

    private float Between(float time) => From + (To - From) * Curve.At(time);
}

/// <summary>Animates a scale. Where both ends are the same the curve is a factor on them, which makes a pulse.</summary>
public abstract class FactorModifier : NumberModifier
{
    protected override float ValueAt(float time) => From == To ? From * Curve.At(time) : base.ValueAt(time);
}

public sealed class UIScaleModifier : FactorModifier
{
    protected override void Write(float value) => Transform.LocalScale = new Vector3(value);
}

/// <summary>Turns in the plane of the screen, in degrees counter-clockwise.</summary>
public sealed class UIRotationModifier : NumberModifier
{
    public void SetRotations(float zFrom, float zTo) => (From, To) = (zFrom, zTo);

    protected override void Write(float value) => Transform.SetZRotation(value);
}

public sealed class UIMaterialPropertyModifier : NumberModifier
{
    public UIMaterialPropertyModifier() => To = 1;

    [Authored]
    public Material? Material { get; set; }

    /// <summary>One that the material doesn't have is left alone.</summary>
    [Authored]
    public string PropertyName { get; set; } = "";

    protected override void Write(float value)
    {
        if (Material.IsAlive() && Material.Has(PropertyName))
            Material[PropertyName] = value;
    }
}

/// <summary>Drives the <see cref="UIHorizontalFade"/> beside it, evenly: it has no use for a curve.</summary>
public sealed class UIFadeModifier : NumberModifier
{
    public UIFadeModifier() => To = 1;

    private UIHorizontalFade? Fade => field ??= GetComponent<UIHorizontalFade>();

    protected override float ValueAt(float time) => From + (To - From) * time;

    protected override float StartValue(bool isReverse) => isReverse ? To : From;

    protected override void Write(float value) => Fade?.NormalizedValue = value;
}
