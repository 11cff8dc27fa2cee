namespace KivoDeviceSDK;

internal sealed class DeviceCheckerHub65 : IDeviceChecker
{
    public FirmwareUpdateReadiness.Status IsDeviceReady(IKivoDevice device) => device.HasUARTDeviceOn(DevicePort.A)
        ? FirmwareUpdateReadiness.Status.Hub65_UART_device_in_port_A
        : FirmwareUpdateReadiness.Status.OK;
}
