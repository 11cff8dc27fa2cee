using KivoDeviceSDK;

namespace Modules.ConnectionCenter;

internal interface IFirmwareUpgradeFactory
{
    IFirmwareUpgradePresenter Create(IKivoDeviceManager deviceManager);
}
