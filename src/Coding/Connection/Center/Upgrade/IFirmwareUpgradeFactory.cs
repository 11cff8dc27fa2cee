using KivoDeviceSDK;

namespace Modules.ConnectionCenter;

public interface IFirmwareUpgradeFactory
{
    IFirmwareUpgradePresenter Create(IKivoDeviceManager deviceManager);
}
