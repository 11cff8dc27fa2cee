namespace Modules.SnapSystem;

/// <summary>Tells when its rectangle has got another size.</summary>
public sealed class RectTransformSizeObserver : UiComponent
{
    public event Action<RectTransform>? OnTransformChanged;

    protected override void OnFirstUpdate() => RectTransform.SizeChanged += () => OnTransformChanged?.Invoke(RectTransform);
}
