using KivoDeviceSDK;

namespace Programming;

public interface IDeviceFirmware
{
    KivoRevision FirmwareVersion { get; }

    /// <summary>An image that lies in a file is read anew each time.</summary>
    /// <exception cref="IOException">Its file can't be read.</exception>
    byte[] FirmwareImage { get; }
}
