using KivoDeviceSDK;

namespace Modules.ConnectionCenter.FirmwareUpgrade.Internal;

public interface IDeviceFirmwareLibrary
{
    /// <summary>The first image for this type of hub, or none.</summary>
    IDeviceFirmware? GetFirmware(DeviceSystemType systemType, int systemDeviceNumber);
}
