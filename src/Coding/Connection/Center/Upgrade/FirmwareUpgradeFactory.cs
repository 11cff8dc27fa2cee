using KivoDeviceSDK;
using Modules.ConnectionCenter.FirmwareUpgrade.Internal;

namespace Modules.ConnectionCenter;

internal sealed class FirmwareUpgradeFactory : IFirmwareUpgradeFactory
{
    private FirmwareUpgradePresenter? firmwareUpgradePresenter;

    public IFirmwareUpgradePresenter Create(IKivoDeviceManager deviceManager) =>
        firmwareUpgradePresenter ??= new FirmwareUpgradePresenter(new FirmwareUpgradeViewFactory(), CreateModel(deviceManager));

    private static FirmwareUpgradeModel CreateModel(IKivoDeviceManager deviceManager)
    {
        var library = ConnectionCenterResources.Load<DeviceFirmwareLibrary>(ConnectionCenterResources.FirmwareLibrary).WithHandedIn();
        return new FirmwareUpgradeModel(new DeviceFirmwareManager(deviceManager, library), ConnectionCenterResources.LoadHubIndicator(), deviceManager);
    }
}
