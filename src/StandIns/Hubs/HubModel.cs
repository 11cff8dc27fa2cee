using StandIns.Hubs.Devices;
using static StandIns.Hubs.Socket;

namespace StandIns.Hubs;

/// <summary>A type of hub with its ports and what is built in.</summary>
public sealed record HubModel
{
    private HubModel()
    {
    }

    /// <summary>The kit's own: two motors, a light and a tilt sensor are built in.</summary>
    public static HubModel Hub64 { get; } = new()
    {
        Name = "Hub64",
        SystemType = 0x40,
        Firmware = new Version(1, 0, 0, 224),
        OldFirmware = new Version(1, 0, 0, 140),
        BuiltIn =
        [
            (A, IoType.BuiltInTachoMotor), (B, IoType.BuiltInTachoMotor), (Light, IoType.ColorLight), (TiltSensor, IoType.BuiltInTiltSensor),
            (Voltage, IoType.Voltage), (Current, IoType.Current), (Programs, IoType.Programs),
        ],
        Layouts =
        [
            new(new(0, 0, 0, 0), [57], (A, 55), (B, 56), (C, 1), (D, 2), (Light, 50), (Voltage, 51), (Current, 52), (Programs, 53), (TiltSensor, 58)),
            new(new(1, 0, 0, 224), [16, 17], (A, 0), (B, 1), (C, 2), (D, 3), (Light, 50), (Voltage, 51), (Current, 52), (Programs, 53), (TiltSensor, 58)),
        ],
    };

    public static HubModel Hub65 { get; } = new()
    {
        Name = "Hub65",
        SystemType = 0x41,
        Firmware = new Version(1, 1, 0, 0),
        BuiltIn = [(Light, IoType.ColorLight), (Voltage, IoType.Voltage), (Current, IoType.Current)],
        Layouts =
        [
            new(new(0, 0, 0, 0), [57], (A, 0), (B, 1), (Light, 50), (Voltage, 51), (Current, 52)),
            new(new(1, 1, 0, 0), [16], (A, 0), (B, 1), (Light, 50), (Voltage, 51), (Current, 52)),
        ],
    };

    public static HubModel Hub67 { get; } = new()
    {
        Name = "Hub67",
        SystemType = 0x43,
        UpdatesWhileConnected = true,
        Firmware = new Version(1, 0, 0, 0),
        BuiltIn = [(Voltage, IoType.Voltage), (Current, IoType.Current)],
        Layouts = [new(new(0, 0, 0, 0), [], (A, 0), (B, 1), (C, 2), (D, 3), (Voltage, 51), (Current, 52))],
    };

    public static HubModel Hub128 { get; } = new()
    {
        Name = "Hub128",
        SystemType = 0x80,
        Firmware = new Version(1, 0, 0, 30),
        BuiltIn =
        [
            (Light, IoType.ColorLight), (Voltage, IoType.Voltage), (Current, IoType.Current),
            (Accelerometer, IoType.Accelerometer), (OrientationSensor, IoType.OrientationSensor),
        ],
        Layouts =
        [
            new(new(0, 0, 0, 0), [16, 17],
                (A, 0), (B, 1), (C, 2), (D, 3), (Light, 50), (Voltage, 51), (Current, 52), (Accelerometer, 97), (OrientationSensor, 99)),
        ],
    };

    public required string Name { get; init; }

    /// <summary>The family in the upper three bits, the hub's number in it in the others.</summary>
    public required byte SystemType { get; init; }

    /// <summary>What a new one runs.</summary>
    public required Version Firmware { get; init; }

    /// <summary>What one runs that has lain on a shelf for years.</summary>
    public Version OldFirmware { get; init; } = new(0, 9, 0, 0);

    /// <summary>Whether it takes new firmware over its usual connection, without a boot loader.</summary>
    public bool UpdatesWhileConnected { get; init; }

    public required IReadOnlyList<(Socket Socket, IoType Type)> BuiltIn { get; init; }

    public required IReadOnlyList<PortLayout> Layouts { get; init; }

    public bool Has(Socket socket) => Layouts[0].Ports.Any(port => port.Socket == socket);

    internal PortLayout LayoutOf(Version firmware) => Layouts.Last(layout => layout.Since <= firmware);
}
