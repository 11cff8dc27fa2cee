/*
 * Translates between ports and the numbers that hubs give them, with one table for each hub type
 * and firmware range. DevicePort.FindDevicePortMap asks IsForDevice of each entry in All and keeps
 * the fitting one with the highest Version; the lookups then walk that entry's port list from its
 * start. The place in the lists carries meaning: the first match wins, and virtual ports belong to
 * the joinable pairs by their order. A lookup that finds nothing answers −1 or Unknown and doesn't
 * throw.
 */
using static KivoDeviceSDK.AbstractKivoDevice;
using static KivoDeviceSDK.IOType;

namespace KivoDeviceSDK;

public sealed partial class DevicePort
{
    /// <summary>
    /// Two pairs are equal if both ports are the same objects in the same order, so (A, B) doesn't
    /// equal (B, A). The search in ExpectedVirtualPort relies on that.
    /// </summary>
    public readonly record struct VirtualPortPair(DevicePort Port1, DevicePort Port2);

    /// <summary>How the hubs of one type number their ports, from some firmware on.</summary>
    public sealed class DevicePortMap
    {
        private readonly DeviceType type;
        /// <summary>
        /// Keep the order: where two ports share a number, the first one is found, and the first
        /// virtual port belongs to the first valid pair, the second to the second.
        /// </summary>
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

        /// <summary>
        /// Fits if both parts of the type match and the map's version isn't above the firmware.
        /// Without device info there is no firmware to compare, so no map fits yet.
        /// </summary>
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

            // The map has no such port, as with C on a Hub65.
            return -1;
        }

        /// <summary>The first of the ports that share the number.</summary>
        public DevicePort DevicePortFromNumber(int wanted)
        {
            // On a Hub64, 58 belongs to the accelerometer and the orientation sensor alike; the
            // accelerometer stands first and is the answer.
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
            // Needs at least two indexes, in the order of the valid pairs: [0, 1] makes (A, B),
            // while [1, 0] makes (B, A), which isn't listed. An index beyond the ports becomes
            // Unknown.
            var pair = new VirtualPortPair(DevicePortByIndex(portLabelIndexes[0]), DevicePortByIndex(portLabelIndexes[1]));
            var place = Array.IndexOf(ValidVirtualPairs, pair);
            foreach (var (port, number) in portMap)
            {
                // Counts down over the virtual ports alone, as the left side guards the decrement.
                // For C and D on a Hub128 the place is 1: Virtual1 takes it to 0, then Virtual2
                // matches and gives 17. A pair that isn't listed starts at −1 and never meets 0.
                if (port.IsVirtual && place-- == 0)
                    return number;
            }

            return -1;
        }
    }
}
