using KivoDeviceSDK;

namespace Programming;

/// <summary>Names a device by its kind and where it is.</summary>
internal readonly record struct TypeAndPort(IOType Type, int Port, string? DeviceID)
{
    public static TypeAndPort Of(IKivoService service) => new(service.ioType, service.ConnectInfo.PortID, service.Device?.DeviceID);

    public override string ToString() => $"{{Type={Type}, Port={Port}, DeviceID={DeviceID}}}";
}
