/*
 * Puts a hub list together from its three parts: each call makes a presenter with a view factory
 * and a model of its own.
 */
using Modules.Common.DeviceAddressLookup;

namespace Modules.ConnectionCenter;

internal sealed class DeviceOverviewFactory : IDeviceOverviewFactory
{
    public IDeviceOverviewPresenter Create(IDeviceAddressLookup deviceAddressLookup) =>
        new DeviceOverviewPresenter(new DeviceOverviewViewFactory(), new DeviceOverviewModel(ConnectionCenterResources.LoadHubIndicator(), deviceAddressLookup));
}
