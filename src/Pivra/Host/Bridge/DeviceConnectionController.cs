using KivoDeviceSDK;

namespace Halix;

public sealed class DeviceConnectionController
{
    /// <summary>None until the coding component has started.</summary>
    public IKivoDeviceManager? DeviceManager { get; set; }
}
