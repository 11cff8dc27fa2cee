/*
 * Builds the pictures for lamps and for sensors that shine or see. Lamp blocks join a lamp or
 * diode, both crowned by Rays, with a sign for what is set. Sensor values go through Values, which
 * puts the eyes on the left and the sign for what is measured on the right, and yields a second
 * picture with a port.
 */
using static Tool.Art.Pen;
using static Tool.Art.Signs;
using static Tool.Art.Things;

namespace Tool.Art.Icons;

/// <summary>Lamps, and the sensor that can shine and see.</summary>
internal static class LightIcons
{
    public static IEnumerable<Picture> All =>
    [
        new("SetHubLightIndexColor", Lamp.With(Drop())),
        new("SetHubLightIndexColorAddressablePort", Lamp.With(Drop()).AtPort()),
        new("SetHubLightRGBColor", Lamp.With(Drops)),
        new("SetHubLightRGBColorAddressablePort", Lamp.With(Drops).AtPort()),
        new("DrivebaseSetLEDColor", Diode.With(Drop())),
        new("LightPercentage", Bulb.With(Rising())),
        new("VisionSensorSetColor", ShiningEyes),
        new("VisionSensorSetColorAddressablePort", ShiningEyes.AtPort()),
        new("SetColorAndDistanceSensorMode", Eyes.Move(0, -16) | Line("M14 78H82", 8).InPale() + Disc(60, 78, 12)),
        Picture.OfWideValue("VisionColorIDSensor", Beside(Eyes) | Palette.Scale(0.85f).Move(76, 0)),
        .. Values("VisionProximitySensor", Eyes, Wall),
        .. Values("VisionReflectionSensor", Eyes, Bounce),
        .. Values("DistanceSensor", OneEye, Wall),
        Picture.OfWideValue("ColorSensor", Palette.WithPort()),
    ];

    /// <summary>
    /// One short stroke at the top, turned in steps of 30 degrees from -90 (ray 0, left) through 0
    /// (ray 3, up) to 90 (ray 6, right). The lower half stays free for the lamp's foot.
    /// </summary>
    private static Figure Rays => Union(7, ray => Line("M48 5V11", 8).Turn(-90 + 30 * ray));

    private static Figure Lamp => Area("M30 62V48a18 18 0 0 1 36 0V62", 3) | Box(18, 71, 60, 16, 6) | Rays;

    private static Figure Diode => Area("M30 60V46a18 18 0 0 1 36 0V60", 3) | Line("M24 68H72M38 72V88M58 72V84", 7) | Rays;

    private static Figure ShiningEyes => Eyes.Move(0, 18) | Line("M48 8V20M20 12L26 22M76 12L70 22", 8);

    /// <summary>
    /// Both arrows start at x 118 and point opposite ways, which makes one double-headed arrow for
    /// the distance.
    /// </summary>
    private static Figure Wall => Line("M150 14V82", 11) | Arrow(118, 48, 124, 48, 8, 13) | Arrow(118, 48, 112, 48, 8, 13);

    /// <summary>
    /// The ray comes down by 22 across and 46 down and leaves by 14 across and 29 up, about 26
    /// degrees from upright both times, so it looks like a reflection. Keep the slopes equal when
    /// moving the points.
    /// </summary>
    private static Figure Bounce => Line("M98 84H152", 9).InPale() | Line("M102 20L124 66", 8) | Arrow(124, 66, 138, 37, 8, 13);

    /// <summary>
    /// Scaling about the left edge and moving left by 2 makes room for the sign on the right.
    /// </summary>
    private static Figure Beside(Figure eyes) => eyes.Scale(0.94f, 0, 48).Move(-2, 0);

    /// <summary>
    /// Yields the name as it is and the name with "AddressablePort" added. The second lifts the
    /// eyes by 18 to fit the port below them, while the sign stays where it was. The sign must
    /// already be drawn in the right half, since nothing here moves it.
    /// </summary>
    private static IEnumerable<Picture> Values(string name, Figure eyes, Figure sign) =>
    [
        Picture.OfWideValue(name, Beside(eyes) | sign),
        Picture.OfWideValue(name + "AddressablePort", Beside(eyes).Move(0, -18) | Port(42, 80) | sign),
    ];
}
