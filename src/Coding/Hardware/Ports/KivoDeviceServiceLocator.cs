using KivoDeviceSDK;
using static Programming.KivoDeviceAddressAndPortValueConverter;

namespace Programming;

/// <summary>Finds the devices that blocks name, by a port or by their kind.</summary>
internal static class KivoDeviceServiceLocator
{
    /// <summary>Those that have been read out.</summary>
    public static IReadOnlyList<IKivoDevice> Hubs =>
        BluetoothDeviceManager.Instance?.DeviceManager?.DevicesInState(DeviceState.InterrogationFinished, includeBootLoaderDevices: false) ?? [];

    /// <param name="combinedDeviceAddressAndPortValue">See <see cref="KivoDeviceAddressAndPortValueConverter"/>.</param>
    public static (IKivoService? Service, DevicePort Port) GetService(int combinedDeviceAddressAndPortValue)
    {
        var (address, portIndex) = GetDeviceAddressAndPort(combinedDeviceAddressAndPortValue);
        var port = DevicePort.DevicePortByIndex(portIndex);
        if (port.IsVirtual && GetDevice(address) is { VirtualServiceManger: { } pairs } hub)
            port = DevicePort.DevicePortFromNumber(pairs.ActualConnectedVirtualPortForExpectedVirtualPort(hub, port.PortNumber(hub)), hub);
        return (GetService(port, address), port);
    }

    /// <summary>For blocks whose port −1 is a device built into the hub. Pairs of ports are not for them.</summary>
    public static (IKivoService? Service, DevicePort Port) GetService(int combinedDeviceAddressAndPortValue, DevicePort internalPort)
    {
        var (address, portIndex) = GetDeviceAddressAndPort(combinedDeviceAddressAndPortValue);
        var port = portIndex == (int)HubPortCode.Internal ? internalPort : DevicePort.DevicePortByIndex(portIndex);
        return (GetService(port, address), port);
    }

    public static IKivoService? GetService(DevicePort port, int address) =>
        GetDevice(address) is { } hub ? hub.FindService(port.PortNumber(hub)) : null;

    public static IKivoService? GetService(IOType ioType, int address) => GetDevice(address)?.FindService(ioType, virtualConnection: false);

    /// <summary>Where only one hub is allowed, that one answers to every address.</summary>
    public static IKivoDevice? GetDevice(int address)
    {
        if (ZIBInterface.Instance?.DeviceConnection?.DeviceAddressLookup is { } addressBook && addressBook.GetMaxAllowedDevices() > 1)
            return addressBook.GetKivoDeviceForAddress(address) is { State: DeviceState.InterrogationFinished } hub ? hub : null;
        return BluetoothDeviceManager.Instance?.DeviceManager?.DevicesConnected(true).FirstOrDefault();
    }

    /// <summary>The first such device on one of the ports. All ports of one hub come before the next hub.</summary>
    /// <param name="supportedIOTypes">None for any kind.</param>
    public static T? FindService<T>(IReadOnlyList<DevicePort> ports, IReadOnlyList<IOType>? supportedIOTypes = null)
        where T : class, IKivoService
    {
        foreach (var hub in Hubs)
        {
            foreach (var port in ports)
            {
                if (hub.FindService(port.PortNumber(hub)) is T service && supportedIOTypes?.Contains(service.ioType) != false)
                    return service;
            }
        }

        return null;
    }

    /// <summary>The first device of that kind on any hub.</summary>
    public static IKivoService? FindService(IOType ioType) =>
        Hubs.Select(hub => hub.FindService(ioType, virtualConnection: false)).FirstOrDefault(service => service is not null);
}
