namespace Halix;

/// <summary>Moves with another rectangle without lying below it.</summary>
public sealed class UI_elementConstraint : UiComponent
{
    [Authored]
    public RectTransform UIParent { get; set; } = null!;

    protected override void OnLateUpdate() => RectTransform.AnchoredPosition = UIParent.AnchoredPosition;
}
