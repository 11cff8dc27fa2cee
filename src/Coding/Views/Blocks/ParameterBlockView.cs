using System.Numerics;

namespace Programming;

/// <summary>The sign over a parameter that says what it is for.</summary>
public sealed class ParameterBlockView : UiComponent
{
    [Authored]
    public Image Icon { get; set; } = null!;

    public void SetXOffset(float offset) => RectTransform.AnchoredPosition = new Vector2(offset, 0);
}
