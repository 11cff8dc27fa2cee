using KivoDeviceSDK;

namespace Modules.ConnectionCenter.FirmwareUpgrade.Internal;

public interface IDeviceFirmware
{
    int SystemDeviceNumber { get; }

    DeviceSystemType SystemType { get; }

    KivoRevision Revision { get; }

    /// <summary>Empty when the entry has no image.</summary>
    byte[] FirmwareBytes { get; }
}
