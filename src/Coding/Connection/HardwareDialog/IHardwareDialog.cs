using KivoDeviceSDK;
using Modules.Common.DeviceAddressLookup;

namespace Pivra.Connection;

/// <summary>Lists the hubs in reach, and connects those that are allowed.</summary>
public interface IHardwareDialog
{
    void Open(Action? onDialogClose, Func<IKivoDevice, bool> isAllowedToConnect, Func<bool> multiDeviceSupport, IDeviceAddressLookup deviceAddressLookup);

    void Close(bool closedByUser);
}
