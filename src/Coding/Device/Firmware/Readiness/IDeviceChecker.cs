namespace KivoDeviceSDK;

/// <summary>Knows what keeps one type of hub from being updated.</summary>
public interface IDeviceChecker
{
    FirmwareUpdateReadiness.Status IsDeviceReady(IKivoDevice device);
}
