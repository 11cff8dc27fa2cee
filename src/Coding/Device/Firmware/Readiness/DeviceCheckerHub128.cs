namespace KivoDeviceSDK;

internal sealed class DeviceCheckerHub128 : IDeviceChecker
{
    private static readonly KivoRevision FirstThatToleratesUARTs = new(1, 0, 0, 30);
    private static readonly DevicePort[] Ports = [DevicePort.A, DevicePort.B, DevicePort.C, DevicePort.D];

    public FirmwareUpdateReadiness.Status IsDeviceReady(IKivoDevice device)
    {
        if (device.State != DeviceState.InterrogationFinished)
            return FirmwareUpdateReadiness.Status.InternalError;

        var firmware = device.DeviceInfo?.FirmwareRevision ?? KivoRevision.Empty;
        return firmware >= FirstThatToleratesUARTs || !Ports.Any(device.HasUARTDeviceOn)
            ? FirmwareUpdateReadiness.Status.OK
            : FirmwareUpdateReadiness.Status.Hub128_FW_too_old_and_any_UARTs_connected;
    }
}
