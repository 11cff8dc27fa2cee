namespace Halix;

/// <summary>Reaches as far to the right as another rectangle's left edge, wherever that goes.</summary>
public sealed class EdgeAnchor : UiComponent
{
    /// <summary>Held by its middle, and anchored like this one.</summary>
    [Authored]
    public RectTransform TheirRectTransform { get; set; } = null!;

    /// <summary>How far it reaches beyond that edge.</summary>
    [Authored]
    public float Offset { get; set; }

    protected override void OnFirstUpdate() => Follow();

    protected override void OnUpdate() => Follow();

    private void Follow() =>
        RectTransform.Width = Offset + TheirRectTransform.AnchoredPosition.X - RectTransform.AnchoredPosition.X - TheirRectTransform.SizeDelta.X / 2;
}
