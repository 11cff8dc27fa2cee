using KivoDeviceSDK;
using Modules.Common.DeviceAddressLookup;

namespace Programming;

/// <summary>The host's way to the hubs, and its say in which of them the coding component deals with.</summary>
public interface IDeviceConnection
{
    IKivoDeviceManager DeviceManager { get; }

    IDeviceAddressLookup DeviceAddressLookup { get; }

    IDeviceFirmwareManager DeviceFirmwareManager { get; }

    bool IsDeviceAllowed(IKivoDevice device);

    bool IsDeviceAllowed(DeviceSystemType deviceType, int systemDeviceNumber);

    /// <summary>Until they are set, no hub is allowed.</summary>
    IReadOnlyList<AbstractKivoDevice.DeviceType>? AllowedDeviceTypes { set; }
}
