/*
 * Composes one sign per kind of value from the shapes of Pen, Signs and Things. No entry sets an
 * ink, so each keeps the one that a Picture starts with. Several figures, such as the steering
 * wheel, the bolt and the speaker, are also used for the ends of sliders, so a change to the
 * shared shape shows in both places.
 */
using static Tool.Art.Pen;
using static Tool.Art.Signs;
using static Tool.Art.Things;

namespace Tool.Art.Values;

/// <summary>Small white signs on blocks with several parameters: what kind of value belongs there.</summary>
internal static class KindPictures
{
    public static IEnumerable<Picture> All =>
    [
        new("icnParamPlain", Box(29, 7, 38, 38, 7) | Box(6, 52, 38, 38, 7) | Box(52, 52, 38, 38, 7)),
        new("icnParamBool", Tick(28, 48, 1.3f, 11) | Cross(72, 48, 1.3f, 11)),
        new("icnParamSpeed", Speedometer),
        new("icnParamPower", Bolt(48, 48, 2.2f)),
        new("icnParamRotation", ArcArrow(48, 48, 33, -20, 200, 10, 16)),
        new("icnParamPosition", Flag(48, 48).Scale(2.1f)),
        new("icnParamTime", Disc(48, 48, 42) - Line("M48 22V48H68", 10)),
        new("icnParamSteering", SteeringWheel),
        new("icnParamColor", Palette.Scale(1.1f)),
        new("icnParamPercent", Disc(26, 26, 14) | Disc(70, 70, 14) | Line("M20 80L76 16", 10)),
        new("icnParamVolume", Speaker | SoundWaves),
        new("icnParamSound", Note),
        new("icnParamVariable", Crate),
        new("icnDimension", Axes),
        new("icnHexadecimal", Box(6, 20, 18, 56, 3) | Box(32, 20, 8, 56, 3) | Box(54, 20, 8, 56, 3) | Box(70, 20, 20, 56, 3)),
    ];
}
