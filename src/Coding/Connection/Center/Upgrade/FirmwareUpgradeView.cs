using Modules.Common.Mvp;

namespace Modules.ConnectionCenter;

internal sealed class FirmwareUpgradeView : View, IFirmwareUpgradeView
{
    private float reached;

    /// <summary>Eases after the number.</summary>
    [Authored] public Image ProgressImage { get; set; } = null!;

    [Authored] public Label Text { get; set; } = null!;

    /// <summary>The same number, seen where the progress covers the other.</summary>
    [Authored] public Label MaskedText { get; set; } = null!;

    [Authored] public Image HubImage { get; set; } = null!;

    public void UpdateFirmwareProgress(float progress)
    {
        reached = progress;
        MaskedText.Text = Text.Text = $"{progress * 100:N0}%";
    }

    public void SetHubSprite(Sprite? sprite) => (HubImage.Sprite, HubImage.KeepsAspect) = (sprite, true);

    protected override void OnEnabled() => UpdateFirmwareProgress(0);

    protected override void OnUpdate() => ProgressImage.FillAmount = float.Lerp(ProgressImage.FillAmount, reached, MathF.Min(World.Clock.Delta, 1));
}
