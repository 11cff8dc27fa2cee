namespace KivoDeviceSDK;

/// <summary>Knows what keeps one type of hub from being updated.</summary>
internal interface IDeviceChecker
{
    FirmwareUpdateReadiness.Status IsDeviceReady(IKivoDevice device);
}
