using static KivoDeviceSDK.AbstractKivoDevice;
using static KivoDeviceSDK.IOType;

namespace KivoDeviceSDK;

/// <summary>
/// A port by its name. The number that it has in messages depends on the hub's type and firmware. There is one object
/// for each name: compare them by identity.
/// </summary>
public sealed class DevicePort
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

    public readonly record struct VirtualPortPair(DevicePort Port1, DevicePort Port2);

    /// <summary>How the hubs of one type number their ports, from some firmware on.</summary>
    public sealed class DevicePortMap
    {
        private readonly DeviceType type;
        private readonly (DevicePort Port, int Number)[] portMap;

        private DevicePortMap(DeviceType type, KivoRevision version, params (DevicePort Port, int Number)[] portMap)
        {
            this.type = type;
            this.portMap = portMap;
            Version = version;
        }

        internal static DevicePortMap[] All { get; } =
        [
            new(
                DeviceType.Hub64, new KivoRevision(0, 0, 0, 0),
                (A, 55), (B, 56), (C, 1), (D, 2), (InternalRGBLight, 50), (Virtual1, 57),
                (InternalAccelerometer, 58), (InternalOrientationAngleSensor, 58))
            {
                ValidVirtualPairs = [new(A, B)],
                ValidVirtualCandidates = [JovIOTypeInternalMotorWithTacho],
            },
            new(
                DeviceType.Hub64, new KivoRevision(1, 0, 0, 224),
                (A, 0), (B, 1), (C, 2), (D, 3), (Virtual1, 16), (Virtual2, 17), (InternalRGBLight, 50),
                (InternalAccelerometer, 58), (InternalOrientationAngleSensor, 58))
            {
                ValidVirtualPairs = [new(A, B)],
                ValidVirtualCandidates = [JovIOTypeInternalMotorWithTacho, JovIOTypeMotorWithTacho, JovIOTypeMotor],
            },
            new(
                DeviceType.Hub65, new KivoRevision(0, 0, 0, 0),
                (A, 0), (B, 1), (InternalRGBLight, 50), (Virtual1, 57))
            {
                ValidVirtualPairs = [new(A, B)],
                ValidVirtualCandidates = [JovIOTypeTrainMotor, JovIOTypeMotor, JovIOTypeMotorWithTacho],
            },
            new(
                DeviceType.Hub65, new KivoRevision(1, 1, 0, 0),
                (A, 0), (B, 1), (InternalRGBLight, 50), (Virtual1, 16))
            {
                ValidVirtualPairs = [new(A, B)],
                ValidVirtualCandidates = [JovIOTypeTrainMotor, JovIOTypeMotor, JovIOTypeMotorWithTacho],
            },
            new(
                DeviceType.Hub66, new KivoRevision(0, 0, 0, 0),
                (A, 0), (B, 1), (InternalRGBLight, 52)),
            new(
                DeviceType.Hub128, new KivoRevision(0, 0, 0, 0),
                (A, 0), (B, 1), (C, 2), (D, 3), (Virtual1, 16), (Virtual2, 17), (InternalRGBLight, 50),
                (InternalAccelerometer, 97), (InternalOrientationAngleSensor, 99))
            {
                ValidVirtualPairs = [new(A, B), new(C, D)],
                ValidVirtualCandidates = [JovIOTypeMotorWithTacho, .. IOTypes.AbsolutePositionMotors],
            },
            new(
                DeviceType.Hub32, new KivoRevision(0, 0, 0, 0),
                (A, 0), (InternalRGBLight, 17), (InternalColorSensor, 18)),
            new(
                DeviceType.Hub33, new KivoRevision(0, 0, 0, 0),
                (A, 0), (B, 1), (Virtual1, 16), (InternalRGBLight, 50), (InternalColorSensor, 63))
            {
                ValidVirtualPairs = [new(A, B)],
                ValidVirtualCandidates = IOTypes.TachoMotors,
            },
            new(
                DeviceType.Hub67, new KivoRevision(0, 0, 0, 0),
                (A, 0), (B, 1), (C, 2), (D, 3)),
        ];

        /// <summary>The lowest firmware with these numbers.</summary>
        public KivoRevision Version { get; }

        /// <summary>The ports that can be joined.</summary>
        public VirtualPortPair[] ValidVirtualPairs { get; private init; } = [];

        /// <summary>The motors that are joined as soon as two of a kind are on such a pair.</summary>
        public IReadOnlyList<IOType> ValidVirtualCandidates { get; private init; } = [];

        public bool IsForDevice(IKivoDevice device) =>
            device.SystemType == type.DeviceSystemType
            && device.SystemDeviceNumber == type.SystemDeviceNumber
            && device.DeviceInfo is { } info
            && Version.Compare(KivoRevisionLevel.BuildNumber, info.FirmwareRevision) <= 0;

        public int PortNumberFromDevicePort(DevicePort wanted)
        {
            foreach (var (port, number) in portMap)
            {
                if (port == wanted)
                    return number;
            }

            return -1;
        }

        /// <summary>The first of the ports that share the number.</summary>
        public DevicePort DevicePortFromNumber(int wanted)
        {
            foreach (var (port, number) in portMap)
            {
                if (number == wanted)
                    return port;
            }

            return Unknown;
        }

        /// <summary>The number that a hub is expected to give to the joined ports, −1 where nothing is expected.</summary>
        /// <param name="portLabelIndexes">The two ports, by their place among all ports.</param>
        public int ExpectedVirtualPort(int[] portLabelIndexes)
        {
            var pair = new VirtualPortPair(DevicePortByIndex(portLabelIndexes[0]), DevicePortByIndex(portLabelIndexes[1]));
            var place = Array.IndexOf(ValidVirtualPairs, pair);
            foreach (var (port, number) in portMap)
            {
                if (port.IsVirtual && place-- == 0)
                    return number;
            }

            return -1;
        }
    }
}
