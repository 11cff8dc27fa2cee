using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

internal static class PortCode
{
    /// <summary>The number by which programs know the port of a device.</summary>
    public static int Of(IKivoService? service)
    {
        var port = service is null ? DevicePort.Unknown : DevicePort.DevicePortFromNumber(service.ConnectInfo.PortID, service.Device);
        return port == DevicePort.Unknown ? (int)HubPortCode.UNKNOWN : port.PortLabelIndex;
    }
}
