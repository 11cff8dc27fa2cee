using KivoDeviceSDK;
using Modules.ConnectionCenter.FirmwareUpgrade.Internal;

namespace Modules.ConnectionCenter;

internal interface IFirmwareUpgradePresenter : IConnectionCenterPresenter, IHubSpriteConsumer
{
    /// <summary>Ends when the image is on the hub, before that has restarted.</summary>
    void StartFirmwareUpgrade(IKivoDevice device, Action<Command> exitCommand);

    void SetFirmwareLibrary(IDeviceFirmwareLibrary library);

    /// <summary>Off at first.</summary>
    void SetShouldUpgradeFirmware(bool shouldUpgradeFirmware);

    bool ShouldUpgradeFirmware(IKivoDevice? device);
}
