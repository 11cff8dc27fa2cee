using System.Numerics;

namespace Halix;

/// <summary>Scales a member of a column, and with it the room that it takes there.</summary>
[Needs(typeof(LayoutElement))]
public sealed class UIVerticalLayoutTween : FactorModifier
{
    private float? initialHeight;

    /// <summary>At full scale it asks for the difference between this and the height that it had when it was first moved.</summary>
    [Authored]
    public float TargetHeight { get; set; }

    private LayoutElement Element => field ??= GetComponent<LayoutElement>()!;

    public override void DoAnimation(float normalizedTime)
    {
        initialHeight ??= Element.RectTransform.Height;
        base.DoAnimation(normalizedTime);
    }

    /// <summary>A reset to scale 0 lets the column take its height away, so that too has to measure first.</summary>
    public override void Reset(bool isReverse)
    {
        initialHeight ??= Element.RectTransform.Height;
        base.Reset(isReverse);
    }

    protected override void Write(float value)
    {
        Element.PreferredHeight = value * MathF.Abs(initialHeight!.Value - TargetHeight);
        Transform.LocalScale = new Vector3(value);
    }
}
