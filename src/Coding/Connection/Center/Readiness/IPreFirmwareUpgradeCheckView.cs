/*
 * Takes the two hub pictures and the text to show.
 */
namespace Modules.ConnectionCenter;

internal interface IPreFirmwareUpgradeCheckView : IConnectionCenterView
{
    void SetSprites(Sprite? notReady, Sprite? ready);

    void SetDescriptionText(string text);
}
