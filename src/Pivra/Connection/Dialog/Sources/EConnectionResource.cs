/*
 * Names the kinds of message as single bits, so that one entry can join several with | and be
 * found with &. A new kind needs a bit of its own, the next being 1048576, and a row in the
 * template to have a picture.
 */
namespace Halix;

/// <summary>The kinds of message that have a picture. One picture may serve several.</summary>
[Flags]
public enum EConnectionResource
{
    HardwareTurnOnHub = 1,
    HardwareConnectExternalMotor = 2,
    HardwareConnectExternalSensor = 4,
    HardwareConnectBoth = 8,
    HardwareInsertBatteries = 16,
    HubAlertUnknown = 32,
    HubAlertLowVoltage = 64,
    HubAlertHighCurrent = 128,
    HubAlertLowSignalStrength = 256,
    HubAlertHighPowerUse = 512,
    ConnectionClosed = 1024,
    ConnectionLost = 2048,
    FailedToConnect = 4096,
    HintBatteries = 8192,
    HintBluetooth = 16384,
    HintWeb = 32768,
    FirmwareGeneral = 65536,
    GeneralFlashErrorCode = 131072,
    FlashTimedOutConnectingToBootLoader = 262144,
    FlashTimeOutConnectingToFlashedDevice = 524288,
}
