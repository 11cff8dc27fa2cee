using Kivo.Logger;
using KivoDeviceSDK;
using Modules.Common.DeviceAddressLookup;

namespace Programming;

internal sealed class DeviceConnection(IKivoDeviceManager deviceManager, IDeviceFirmwareManager firmwareManager, IDeviceAddressLookup addressLookup) : IDeviceConnection
{
    private static readonly ILog Logger = LogManager.GetLogger<DeviceConnection>();

    public IKivoDeviceManager DeviceManager => deviceManager;

    public IDeviceAddressLookup DeviceAddressLookup => addressLookup;

    public IDeviceFirmwareManager DeviceFirmwareManager => firmwareManager;

    public IReadOnlyList<AbstractKivoDevice.DeviceType>? AllowedDeviceTypes { private get; set; }

    public bool IsDeviceAllowed(IKivoDevice device) => IsDeviceAllowed(device.SystemType, device.SystemDeviceNumber);

    public bool IsDeviceAllowed(DeviceSystemType deviceType, int systemDeviceNumber)
    {
        if (AllowedDeviceTypes is null)
        {
            Logger.Error("No allowed device filters are set. Set it with the property: IZIBInterface.DeviceConnection.AllowedDeviceTypes");
            return false;
        }

        var type = new AbstractKivoDevice.DeviceType(deviceType, systemDeviceNumber);
        if (AllowedDeviceTypes.Contains(type))
            return true;

        Logger.Debug($"Device: {type} isn't set as an allowed type");
        return false;
    }
}
