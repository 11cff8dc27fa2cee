using Modules.Common.DeviceAddressLookup;

namespace Modules.ConnectionCenter;

internal interface IDeviceOverviewFactory
{
    /// <summary>A new one each time.</summary>
    IDeviceOverviewPresenter Create(IDeviceAddressLookup deviceAddressLookup);
}
