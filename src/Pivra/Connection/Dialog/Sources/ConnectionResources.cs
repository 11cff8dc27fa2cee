/*
 * Finds the picture for a message. The overloads for alerts, flash errors and disconnections first
 * turn the SDK's value into a flag, and the flag is then looked up in the list. The answer is null
 * if no entry has it.
 */
using KivoDeviceSDK;

namespace Halix;

/// <summary>The picture for each kind of message.</summary>
public sealed class ConnectionResources(IReadOnlyList<ConnectionResource> resources)
{
    /// <summary>That of the first entry which shares a flag with it.</summary>
    public Sprite? GetResource(EConnectionResource kind) => resources.FirstOrDefault(entry => (entry.MessageType & kind) != 0)?.Resource.Value;

    /// <summary>
    /// HighCurrent becomes 128, which the template's row for 128 and 512 answers with the picture
    /// "Hot".
    /// </summary>
    public Sprite? GetResource(HubAlertType alert) => GetResource(alert switch
    {
        HubAlertType.LowVoltage => EConnectionResource.HubAlertLowVoltage,
        HubAlertType.HighCurrent => EConnectionResource.HubAlertHighCurrent,
        HubAlertType.LowSignalStrength => EConnectionResource.HubAlertLowSignalStrength,
        HubAlertType.HighPowerUse => EConnectionResource.HubAlertHighPowerUse,
        _ => EConnectionResource.HubAlertUnknown,
    });

    /// <summary>
    /// A code not listed counts as an unknown alert, so in the template's list it gets "Lost" and
    /// not "UpdateFailed".
    /// </summary>
    public Sprite? GetResource(FlashErrorCode code) => GetResource(code switch
    {
        FlashErrorCode.General => EConnectionResource.GeneralFlashErrorCode,
        FlashErrorCode.TimedOutConnectingToBootLoader => EConnectionResource.FlashTimedOutConnectingToBootLoader,
        FlashErrorCode.TimeOutConnectingToFlashedDevice => EConnectionResource.FlashTimeOutConnectingToFlashedDevice,
        _ => EConnectionResource.HubAlertUnknown,
    });

    /// <summary>
    /// All four outcomes stand in one row of the template, so for now they give the same picture.
    /// </summary>
    public Sprite? GetResource(DeviceDisconnectReason reason) => GetResource(reason switch
    {
        DeviceDisconnectReason.Closed => EConnectionResource.ConnectionClosed,
        DeviceDisconnectReason.ConnectionLost => EConnectionResource.ConnectionLost,
        DeviceDisconnectReason.FailedToConnect => EConnectionResource.FailedToConnect,
        _ => EConnectionResource.HubAlertUnknown,
    });
}
