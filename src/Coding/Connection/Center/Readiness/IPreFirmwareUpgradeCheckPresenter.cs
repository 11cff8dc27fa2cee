using KivoDeviceSDK;

namespace Modules.ConnectionCenter;

internal interface IPreFirmwareUpgradeCheckPresenter : IConnectionCenterPresenter, IHubSpriteConsumer
{
    /// <summary>Waits without a limit until what hinders an upgrade is unplugged, or the hub is lost. Shows nothing for a hub that is ready.</summary>
    void Check(IKivoDevice device, Action<Command> exitCommand);
}
