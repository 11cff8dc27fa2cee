namespace Modules.ConnectionCenter;

public interface IPreFirmwareUpgradeCheckFactory
{
    IPreFirmwareUpgradeCheckPresenter Create();
}
