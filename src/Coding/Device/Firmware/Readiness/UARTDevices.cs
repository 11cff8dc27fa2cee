namespace KivoDeviceSDK;

internal static class UARTDevices
{
    public static bool HasUARTDeviceOn(this IKivoDevice device, DevicePort port) =>
        device.FindService(port.PortNumber(device)) is { } service && IOTypes.HasUARTConnection.Contains(service.ioType);
}
