using Kivo.Logger;

namespace Programming;

/// <summary>Has the canvas on its object scaled by the <see cref="UIScaleController"/>.</summary>
public sealed class UIScaler : Component
{
    private static readonly ILog Logger = LogManager.GetLogger<UIScaler>();

    [Authored]
    private ScaleMode scaleMode = ScaleMode.ConstantFactor;

    public void Rescale(bool setReferencePixels)
    {
        if (FindScaler() is not { } scaler)
            return;

        scaler.Mode = scaleMode;
        scaler.Factor = UIScaleController.PixelsPerUnit;
        if (setReferencePixels)
            scaler.ReferencePixelsPerUnit = UIScaleController.PPU;
    }

    /// <summary>Holds from the next rescaling on.</summary>
    public void SetScaleMode(ScaleMode mode) => scaleMode = mode;

    public void SetRefPixelsPerUnit(float ppu) => FindScaler()?.ReferencePixelsPerUnit = ppu;

    protected override void OnFirstUpdate() => UIScaleController.RegisterUIScaler(this);

    private CanvasScaler? FindScaler()
    {
        var scaler = GetComponent<CanvasScaler>();
        if (scaler is null)
            Logger.Error($"No CanvasScaler component found on game object '{Object.Name}' ");
        return scaler;
    }
}
