using Modules.Common.DeviceAddressLookup;

namespace Pivra.Connection;

/// <summary>Leads from permissions to a connected hub.</summary>
public interface IConnectionCenter : IDisposable
{
    IDeviceAddressLookup GetDeviceAddressLookup();
}
