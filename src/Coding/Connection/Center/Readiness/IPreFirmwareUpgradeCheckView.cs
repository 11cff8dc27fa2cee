namespace Modules.ConnectionCenter;

public interface IPreFirmwareUpgradeCheckView : IConnectionCenterView
{
    void SetSprites(Sprite? notReady, Sprite? ready);

    void SetDescriptionText(string text);
}
