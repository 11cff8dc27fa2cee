using KivoDeviceSDK;

namespace Modules.ConnectionCenter.FirmwareUpgrade.Internal;

internal interface IDeviceFirmwareManager : IDisposable
{
    /// <summary>In percent.</summary>
    event Action<float>? Progressed;

    /// <summary>The image is on the hub. The device layer goes on to reconnect that.</summary>
    event Action? Completed;

    event Action? Failed;

    /// <summary>Down to the build number.</summary>
    bool IsNewFirmwareAvailable(IKivoDevice device);

    void StartFirmwareUpdate(IKivoDevice device);

    void SetFirmwareLibrary(IDeviceFirmwareLibrary library);
}
