namespace Halix;

/// <summary>One of the pictures of the <see cref="UIConnectionIndicator"/>, drawn with a <see cref="SignalLook"/> of its own.</summary>
/// <param name="Pulses">What it plays while a hub connects.</param>
public sealed record IndicatorSymbol(Image Image, params UIModifier[] Pulses)
{
    /// <param name="scale">From 0 for grey to 1 for its own colours.</param>
    public void Draw(bool isShown, float scale)
    {
        Pulses.ResetModifiers(reverse: false);
        Image.Object.SetActive(isShown);
        Image.Color = Color.White;
        Image.Material![SignalLook.Scale] = scale;
    }
}
