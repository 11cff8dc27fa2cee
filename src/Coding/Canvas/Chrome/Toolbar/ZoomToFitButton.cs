namespace Programming;

/// <summary>Has the button beside it bring all blocks into view.</summary>
internal sealed class ZoomToFitButton : Component
{
    protected override void OnCreated() => GetComponent<Button>()!.Clicked += () => ZIBInterface.Instance?.CanvasZoomToFit();
}
