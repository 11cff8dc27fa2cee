/*
 * Hands out the presenter that holds an upgrade until the hub is ready.
 */
namespace Modules.ConnectionCenter;

internal interface IPreFirmwareUpgradeCheckFactory
{
    IPreFirmwareUpgradeCheckPresenter Create();
}
