/*
 * Builds the pictures for how the hub, a sensor or the phone is tilted, turned and shaken. Two
 * helpers turn a sign into a pair, without and with a port: AlsoWithPort for blocks that do
 * something, ValueAlsoWithPort for those that give a value. Entries that exist in one form only
 * are written directly in All.
 */
using static Tool.Art.Pen;
using static Tool.Art.Signs;
using static Tool.Art.Things;

namespace Tool.Art.Icons;

/// <summary>How the hub, a plugged-in sensor or the phone lies and is shaken.</summary>
internal static class TiltIcons
{
    /// <summary>
    /// TiltSensorYuvo turns one arrow head in quarter steps, so the head at 48, 15 also appears at
    /// 81, 48 on the right, and likewise below and on the left.
    /// </summary>
    public static IEnumerable<Picture> All =>
    [
        .. AlsoWithPort("DrivebaseTiltPresetImpactCount", Bump.With(Digit("0"))),
        .. AlsoWithPort("DrivebaseTiltConfigureImpact", Bump.With(Rising())),
        .. AlsoWithPort("DrivebaseTiltConfigureOrientation", UpperSide),
        .. ValueAlsoWithPort("DrivebaseTiltGetAngleX", Roll(Hub)),
        .. ValueAlsoWithPort("DrivebaseTiltGetAngleY", Nod(Hub)),
        .. ValueAlsoWithPort("DrivebaseTiltGetOrientation", UpperSide),
        .. ValueAlsoWithPort("DrivebaseTiltGetImpact", Bump.With(Digit("3"))),
        .. ValueAlsoWithPort("DrivebaseTiltGetImpactBool", Bump),
        .. ValueAlsoWithPort("TiltSensorX", Roll(Sensor)),
        .. ValueAlsoWithPort("TiltSensorY", Nod(Sensor)),
        .. ValueAlsoWithPort("TiltSensorYuvo", Sensor.Scale(0.66f, 48, 44) | Union(4, side => Head(48, 15, 0, 9).Turn(90 * side))),
        Picture.OfWideValue("OrientationAngle", Axes.WithPort()),
        Picture.OfWideValue("Accelerometer", Hurry(Sensor).WithPort()),
        Picture.OfValue("AccelerometerX", Roll(Phone)),
        Picture.OfValue("AccelerometerY", Nod(Phone)),
        Picture.OfValue("AccelerometerZ", Hurry(Phone)),
    ];

    /// <summary>
    /// Eight tips with eight notches between them, mirrored about x 48: the tip at 78, 14 answers
    /// the one at 18, 14. Move such points in pairs.
    /// </summary>
    private static Figure Bump => Area("M48 4L57 26L78 14L70 36L92 44L70 54L80 78L57 66L48 92L39 66L16 78L26 54L4 44L26 36L18 14L39 26", 2);

    /// <summary>
    /// Shrinking towards y 96 and moving down by 10 takes the middle from 48 to about 68.6, which
    /// clears the top for the arrow.
    /// </summary>
    private static Figure UpperSide => Hub.Scale(0.78f, 48, 96).Move(0, 10) | Arrow(48, 42, 48, 26, 11, 15);

    private static IEnumerable<Picture> AlsoWithPort(string name, Figure sign) => [new(name, sign), new(name + "AddressablePort", sign.AtPort())];

    /// <summary>
    /// The form with a port is a wide value, while AlsoWithPort keeps the ordinary picture for
    /// both.
    /// </summary>
    private static IEnumerable<Picture> ValueAlsoWithPort(string name, Figure sign) =>
        [Picture.OfValue(name, sign), Picture.OfWideValue(name + "AddressablePort", sign.WithPort())];
}
