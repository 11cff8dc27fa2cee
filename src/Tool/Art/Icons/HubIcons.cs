/*
 * Builds the pictures for the hub's program, its ports, its power and the remote message. Each
 * entry in All takes a base shape, cuts or adds a sign, and wraps the result as a plain block, a
 * value or a wide value. Operators run from left to right with minus and plus before |, so a cut
 * reaches only what stands before it.
 */
using static Tool.Art.Pen;
using static Tool.Art.Signs;
using static Tool.Art.Things;

namespace Tool.Art.Icons;

/// <summary>The hub itself: its program machine, its power, its ports and what is plugged in there.</summary>
internal static class HubIcons
{
    /// <summary>
    /// Setting and getting a variable differ only in the arrow: it ends inside the cut-out store at
    /// 58, 38 or starts inside it at 52, 44. In both the arrow is added after the cut, so the store
    /// does not erase it. The brackets around Chip - Store are needed before With, which would
    /// otherwise apply to Store alone.
    /// </summary>
    public static IEnumerable<Picture> All =>
    [
        new("VMSelectCanvas", Chip.With(Box(60, 56, 34, 39, 4) - Line("M69 69H85M69 82H85", 5))),
        new("VMSetVariable", Chip - Store + Arrow(86, 10, 58, 38, 9, 14)),
        new("VMSubscribeToVariable", (Chip - Store).With(Eye())),
        new("VMTriggerStrip", Chip - Play(46, 48)),
        Picture.OfValue("VMInputTrigger", Chip - Bolt(48, 48, 0.95f)),
        Picture.OfValue("VMCurrentCanvas", Chip - Sheet),
        Picture.OfValue("VMGetVariable", Chip - Store + Arrow(52, 44, 80, 16, 9, 14)),
        new("SendIRMessage", Remote | Arc(48, 40, 24, -40, 40, 7) | Arc(48, 40, 36, -40, 40, 7)),
        Picture.OfWideValue("ButtonSensor", (Box(12, 8, 72, 80, 14) - Line("M34 30H62M48 16V44M34 68H62", 9)).WithPort()),
        Picture.OfWideValue("GenericSensorData", Sensor.WithPort()),
        Picture.OfValue("PortWithIOType", Lens + Port(40, 40)),
        Picture.OfWideValue("PortWithIOTypeAddressablePort", Lens + Port(40, 40) | Hub.Scale(0.8f).Move(76, 0)),
        Picture.OfWideValue("KivoDeviceAddressAndPortSelection", Hub.WithPort()),
        Picture.OfValue("Voltage", Battery + Bolt(44, 48, 1.5f)),
        Picture.OfWideValue("Current", Plug | Bolt(134, 48, 1.8f)),
    ];

    private static Figure Sheet => Box(34, 31, 28, 34, 2) - Line("M42 42H54M42 54H54", 5);

    private static Figure Store => Box(34, 34, 28, 28, 3);

    private static Figure Lens => Ring(40, 40, 26, 9) | Line("M60 60L84 84", 12);

    /// <summary>
    /// The inner box lies 9 units inside the outer one on each side (17 - 8, 33 - 24), which gives
    /// an even wall. The pole comes after the cut and starts 4 units beyond the body's edge at 80.
    /// </summary>
    private static Figure Battery => Box(8, 24, 72, 48, 8) - Box(17, 33, 54, 30, 2) | Box(84, 38, 8, 20, 3);

    /// <summary>
    /// The half circle of radius 24 bulges left from x 62 to x 38, just where the cable begins;
    /// change both together.
    /// </summary>
    private static Figure Plug => Area("M78 24V72H62A24 24 0 0 1 62 24", 3) | Line("M80 36H94M80 60H94M38 48H28Q16 48 16 60V68Q16 80 6 82", 9);

    private static Figure Remote => Box(26, 30, 44, 60, 10) - Disc(48, 50, 8) - Box(38, 68, 20, 10, 4);
}
