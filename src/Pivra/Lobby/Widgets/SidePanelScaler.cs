using System.Numerics;

namespace Halix;

/// <summary>Scales what was laid out for the height of the reference screen to the height that its canvas really has.</summary>
public sealed class SidePanelScaler : Component
{
    /// <summary>Of a canvas with a scaler.</summary>
    [Authored]
    public RectTransform CanvasRect { get; set; } = null!;

    protected override void OnFirstUpdate() => Fit();

    protected override void OnEnabled() => Fit();

    protected override void OnScreenChanged() => Fit();

    private void Fit() => Transform.LocalScale = new Vector3(CanvasRect.Height / CanvasRect.GetComponent<CanvasScaler>()!.ReferenceResolution.Y);
}
