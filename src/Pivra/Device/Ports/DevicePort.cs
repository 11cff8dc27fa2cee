namespace KivoDeviceSDK;

/// <summary>
/// A port by its name. The number that it has in messages depends on the hub's type and firmware. There is one object
/// for each name: compare them by identity.
/// </summary>
public sealed partial class DevicePort
{
    private static readonly List<DevicePort> AllPorts = [];

    private DevicePort(string label, int index)
    {
        PortLabelString = label;
        PortLabelIndex = index;
    }

    public static DevicePort Unknown { get; } = new("Unknown", 0);

    public static DevicePort A { get; } = Add("A");

    public static DevicePort B { get; } = Add("B");

    public static DevicePort C { get; } = Add("C");

    public static DevicePort D { get; } = Add("D");

    public static DevicePort Virtual1 { get; } = Add("Virtual1");

    public static DevicePort Virtual2 { get; } = Add("Virtual2");

    public static DevicePort Virtual3 { get; } = Add("Virtual3");

    public static DevicePort Virtual4 { get; } = Add("Virtual4");

    public static DevicePort Virtual5 { get; } = Add("Virtual5");

    public static DevicePort Virtual6 { get; } = Add("Virtual6");

    public static DevicePort InternalRGBLight { get; } = Add("InternalRGBLight");

    public static DevicePort InternalColorSensor { get; } = Add("InternalColorSensor");

    public static DevicePort InternalAccelerometer { get; } = Add("InternalAccelerometer");

    public static DevicePort InternalOrientationAngleSensor { get; } = Add("InternalOrientationAngleSensor");

    public string PortLabelString { get; }

    /// <summary>Its place among all ports. <see cref="Unknown"/> has none of its own and shares that of A.</summary>
    public int PortLabelIndex { get; }

    /// <summary>Whether it stands for two ports whose motors run together.</summary>
    public bool IsVirtual => PortLabelString.Contains("Virtual");

    public static DevicePort DevicePortByIndex(int portIndex) =>
        portIndex >= 0 && portIndex < AllPorts.Count ? AllPorts[portIndex] : Unknown;

    /// <summary>The ports of a device, or none while its type or its firmware isn't known.</summary>
    public static DevicePortMap? FindDevicePortMap(IKivoDevice device)
    {
        DevicePortMap? newest = null;
        foreach (var map in DevicePortMap.All)
        {
            if (map.IsForDevice(device) && (newest == null || map.Version.CompareTo(newest.Version) > 0))
                newest = map;
        }

        return newest;
    }

    public static DevicePort DevicePortFromNumber(int portNumber, IKivoDevice device) =>
        FindDevicePortMap(device)?.DevicePortFromNumber(portNumber) ?? Unknown;

    public static bool IsCapableOfVirtualPairing(IKivoDevice device) =>
        FindDevicePortMap(device)?.ValidVirtualCandidates.Count > 0;

    public static bool IsValidVirtualCandidateTypeForHub(IKivoDevice device, IOType ioType) =>
        FindDevicePortMap(device)?.ValidVirtualCandidates.Contains(ioType) == true;

    /// <summary>
    /// The two ports that can be joined now that a motor is on one of them: the other one needs a motor of the same kind.
    /// </summary>
    public static uint[]? GetPotentialVirtualPair(IKivoDevice device, IKivoService service)
    {
        if (FindDevicePortMap(device) is not { } map || !map.ValidVirtualCandidates.Contains(service.ioType))
            return null;

        var port = service.ConnectInfo.PortID;
        foreach (var pair in map.ValidVirtualPairs)
        {
            var (first, second) = (map.PortNumberFromDevicePort(pair.Port1), map.PortNumberFromDevicePort(pair.Port2));
            if (port != first && port != second)
                continue;
            if (device.FindService(port == first ? second : first)?.ioType == service.ioType)
                return [(uint)first, (uint)second];
        }

        return null;
    }

    /// <summary>−1 for a port that the device doesn't have.</summary>
    public int PortNumber(IKivoDevice device) => FindDevicePortMap(device)?.PortNumberFromDevicePort(this) ?? -1;

    public override string ToString() => PortLabelString;

    private static DevicePort Add(string label)
    {
        var port = new DevicePort(label, AllPorts.Count);
        AllPorts.Add(port);
        return port;
    }
}
