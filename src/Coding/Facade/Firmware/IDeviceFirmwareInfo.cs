using KivoDeviceSDK;

namespace Programming;

/// <summary>What firmware there is for a hub.</summary>
public interface IDeviceFirmwareInfo
{
    IKivoDevice Device { get; }

    /// <summary>Whether the hub is known to run an older one than <see cref="MostRecentFirmware"/>.</summary>
    bool IsFirmwareUpdateAvailable { get; }

    /// <summary>When there is none, there is nothing to offer, not even to a hub that is stuck in its boot loader.</summary>
    IDeviceFirmware? MostRecentFirmware { get; }

    string FirmwareUpdateAvailableMessage { get; }

    bool IsFirmwareKillSwitchSet { get; set; }

    string? KillSwitchMessage { get; set; }
}
