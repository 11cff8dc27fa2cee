/*
 * Draws the pictures for both ends of a slider and gives them a common colour. Drawn lists the
 * bare figures, and All copies each with Ink as it is enumerated, so an ink set in Drawn would be
 * overwritten.
 */
using static Tool.Art.Pen;
using static Tool.Art.Signs;
using static Tool.Art.Things;

namespace Tool.Art.Values;

/// <summary>What stands at the ends of a slider.</summary>
internal static class SliderPictures
{
    private const string Ink = "#505050";

    public static IEnumerable<Picture> All => Drawn.Select(picture => picture with { Ink = Ink });

    /// <summary>
    /// Opposite ends are the same figure with its angles negated, as in -35 and 35 for the wheels,
    /// or with another size, as in 1.2 and 2.2 for the bolts. Change such pairs together.
    /// </summary>
    private static IEnumerable<Picture> Drawn =>
    [
        new("icnWheelLeft", SteeringWheel.Scale(0.72f, 48, 96).Turn(-35, 48, 66) | ArcArrow(48, 66, 52, 10, -24, 7, 11)),
        new("icnWheelRight", SteeringWheel.Scale(0.72f, 48, 96).Turn(35, 48, 66) | ArcArrow(48, 66, 52, -10, 24, 7, 11)),
        new("imgSliderZero", Word("0", 48, 48, 56)),
        new("icnLoudness", Microphone),
        new("icnDistanceMax", Line("M84 14V82", 10) | Arrow(10, 48, 56, 48, 9, 14)),
        new("icnReflectedLightMax", Disc(48, 48, 18) | Union(8, ray => Line("M48 8V16", 8).Turn(45 * ray))),
        new("icnSpeedNegative", ArcArrow(48, 48, 33, -40, -315, 10, 15)),
        new("icnSpeedPositive", ArcArrow(48, 48, 33, 40, 315, 10, 15)),
        new("icnPowerLow", Bolt(48, 48, 1.2f)),
        new("icnPowerHigh", Bolt(48, 48, 2.2f)),
        new("icnBlockSoundVolumeLow", Speaker),
        new("icnBlockSoundVolumeHigh", Speaker | SoundWaves),
    ];
}
