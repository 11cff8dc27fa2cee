namespace Modules.ConnectionCenter;

public sealed class PreFirmwareUpgradeCheckFactory : IPreFirmwareUpgradeCheckFactory
{
    private PreFirmwareUpgradeCheckPresenter? presenter;

    public IPreFirmwareUpgradeCheckPresenter Create() => presenter ??= new PreFirmwareUpgradeCheckPresenter(
        new PreFirmwareUpgradeCheckViewFactory(), new PreFirmwareUpgradeCheckModel(ConnectionCenterResources.LoadHubIndicator()));
}
