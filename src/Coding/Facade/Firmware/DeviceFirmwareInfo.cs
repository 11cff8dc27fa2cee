using Kivo.Logger;
using KivoDeviceSDK;

namespace Programming.Internal;

internal sealed class DeviceFirmwareInfo(IKivoDevice device) : IDeviceFirmwareInfo
{
    private static readonly ILog Logger = LogManager.GetLogger<DeviceFirmwareInfo>();

    private readonly KivoRevision? current = device.DeviceInfo?.FirmwareRevision;

    public DeviceFirmwareInfo(IKivoDevice device, IDeviceFirmware? newest)
        : this(device)
    {
        MostRecentFirmware = newest;
        if (current is null)
        {
            Logger.Warn("No DeviceInfo set - cannot create DeviceFirmwareInfo");
            return;
        }

        IsFirmwareUpdateAvailable = !KivoRevision.IsNullOrEmpty(current)
            && newest?.FirmwareVersion.Compare(KivoRevisionLevel.BuildNumber, current) > 0;
        Logger.Debug($"IsFirmwareUpdateAvailable: {IsFirmwareUpdateAvailable} Bootloader: {device.IsBootLoader}");
        if (IsFirmwareUpdateAvailable)
            Logger.Info($"Current device has firmware version: {current}, new firmware available with version{newest!.FirmwareVersion}");
    }

    public IKivoDevice Device => device;

    public bool IsFirmwareUpdateAvailable { get; }

    public IDeviceFirmware? MostRecentFirmware { get; }

    public string FirmwareUpdateAvailableMessage => MostRecentFirmware is { FirmwareVersion: var version }
        ? $"There is a new firmware {version}available, do you want to update?"
        : "";

    public bool IsFirmwareKillSwitchSet { get; set; }

    public string? KillSwitchMessage { get; set; }

    internal bool StillHolds(IKivoDevice askedFor, IDeviceFirmware? newest) =>
        askedFor == device && newest == MostRecentFirmware && Equals(current, device.DeviceInfo?.FirmwareRevision);
}
