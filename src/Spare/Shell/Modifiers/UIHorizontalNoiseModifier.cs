namespace Halix;

/// <summary>Drives the strength of the <see cref="UIHorizontalNoise"/> beside it.</summary>
public sealed class UIHorizontalNoiseModifier : NumberModifier
{
    public UIHorizontalNoiseModifier() => From = To = 1;

    private UIHorizontalNoise? Noise => field ??= GetComponent<UIHorizontalNoise>();

    protected override void Write(float value) => Noise?.Power = value;
}
