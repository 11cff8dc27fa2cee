/*
 * Builds the presenter with its view factory and model at the first call, and returns the same one
 * afterwards.
 */
namespace Modules.ConnectionCenter;

internal sealed class PreFirmwareUpgradeCheckFactory : IPreFirmwareUpgradeCheckFactory
{
    private PreFirmwareUpgradeCheckPresenter? presenter;

    public IPreFirmwareUpgradeCheckPresenter Create() => presenter ??= new PreFirmwareUpgradeCheckPresenter(
        new PreFirmwareUpgradeCheckViewFactory(), new PreFirmwareUpgradeCheckModel(ConnectionCenterResources.LoadHubIndicator()));
}
