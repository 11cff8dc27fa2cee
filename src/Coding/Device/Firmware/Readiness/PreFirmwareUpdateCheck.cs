namespace KivoDeviceSDK;

/// <summary>Some hubs must not be updated with certain things plugged in. Asking sends nothing to the hub.</summary>
internal sealed class PreFirmwareUpdateCheck(IKivoDevice? device)
{
    private static readonly Dictionary<AbstractKivoDevice.DeviceType, IDeviceChecker> Checkers = new()
    {
        [AbstractKivoDevice.DeviceType.Hub128] = new DeviceCheckerHub128(),
        [AbstractKivoDevice.DeviceType.Hub65] = new DeviceCheckerHub65(),
    };

    public FirmwareUpdateReadiness.Status IsDeviceReadyForUpdate()
    {
        if (device is null)
            return FirmwareUpdateReadiness.Status.InternalError;

        return Checkers.TryGetValue(new(device.SystemType, device.SystemDeviceNumber), out var checker)
            ? checker.IsDeviceReady(device)
            : FirmwareUpdateReadiness.Status.OK;
    }
}
