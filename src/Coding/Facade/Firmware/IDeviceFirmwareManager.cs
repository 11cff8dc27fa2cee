using KivoDeviceSDK;

namespace Programming;

public interface IDeviceFirmwareManager
{
    IDeviceFirmwareInfo RetrieveDeviceFirmwareInfo(IKivoDevice device);

    /// <summary>Downloads only a version that isn't at hand. When that fails the host is told, and the callback isn't called.</summary>
    /// <exception cref="FormatException">The revision hasn't four parts.</exception>
    void DownloadFirmwareFromUrl(Uri firmwareUrl, string firmwareRevision, Action<byte[]> onFirmwareDownloadComplete);
}
