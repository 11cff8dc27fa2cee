using KivoDeviceSDK;

namespace Programming.Internal;

/// <param name="image">Only for one that was downloaded from <paramref name="fileUrl"/>.</param>
internal sealed class DeviceFirmware(Uri fileUrl, KivoRevision version, byte[]? image = null) : IDeviceFirmware
{
    public KivoRevision FirmwareVersion => version;

    public byte[] FirmwareImage => image ?? UrlUtil.ReadBinaryFile(fileUrl);
}
