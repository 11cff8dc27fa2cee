/*
 * Shows two pictures of the hub and a description, which are set from outside; the view itself
 * only makes the pictures keep their aspect.
 */
using Modules.Common.Mvp;

namespace Modules.ConnectionCenter;

/// <summary>The hub as it is, beside the hub as it must be.</summary>
public sealed class PreFirmwareUpgradeCheckView : View, IPreFirmwareUpgradeCheckView
{
    [Authored] public Image NotReadyImage { get; set; } = null!;

    [Authored] public Image ReadyImage { get; set; } = null!;

    [Authored] public Label DescriptionText { get; set; } = null!;

    public void SetSprites(Sprite? notReady, Sprite? ready) => (NotReadyImage.Sprite, ReadyImage.Sprite) = (notReady, ready);

    public void SetDescriptionText(string text) => DescriptionText.Text = text;

    /// <summary>
    /// Set once on the images, so it holds for whatever sprites come later.
    /// </summary>
    protected override void OnFirstUpdate() => NotReadyImage.KeepsAspect = ReadyImage.KeepsAspect = true;
}
