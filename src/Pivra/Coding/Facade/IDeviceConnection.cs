using KivoDeviceSDK;

namespace Programming;

/// <summary>The host's say in which hubs the coding component deals with.</summary>
public interface IDeviceConnection
{
    bool IsDeviceAllowed(DeviceSystemType deviceType, int systemDeviceNumber);
}
