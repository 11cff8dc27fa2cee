namespace Programming;

/// <summary>Switches the canvas beside it as the host shows and hides the coding component.</summary>
[Needs(typeof(Canvas))]
internal sealed class ToggleCanvas : Component
{
    public void ToggleVisibility(bool visible) => GetComponent<Canvas>()!.Enabled = visible;

    protected override void OnCreated() => ZIBInterface.Instance?.OnVisibilityChanged += ToggleVisibility;

    protected override void OnDestroyed() => ZIBInterface.Instance?.OnVisibilityChanged -= ToggleVisibility;
}
