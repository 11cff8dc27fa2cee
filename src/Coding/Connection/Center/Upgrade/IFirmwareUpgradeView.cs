namespace Modules.ConnectionCenter;

public interface IFirmwareUpgradeView : IConnectionCenterView
{
    /// <summary>From 0 to 1.</summary>
    void UpdateFirmwareProgress(float progress);

    void SetHubSprite(Sprite? sprite);
}
