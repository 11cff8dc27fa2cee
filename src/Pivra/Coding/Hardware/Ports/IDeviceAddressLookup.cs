using KivoDeviceSDK;

namespace Modules.Common.DeviceAddressLookup;

/// <summary>The hubs that programs know by address.</summary>
public interface IDeviceAddressLookup
{
    /// <summary>Whatever its state; none at an address that no hub has.</summary>
    IKivoDevice? GetKivoDeviceForAddress(int address);

    int GetMaxAllowedDevices();
}
