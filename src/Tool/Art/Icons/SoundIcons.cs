/*
 * Builds the pictures for playing sounds, for their effects and volume, and for what the
 * microphone hears. Most signs appear twice, plain and through OnChannel, and both come from one
 * private figure, so a change to it reaches both. The figures build on each other: Magic extends
 * Playing, which joins the speaker and its waves.
 */
using static Tool.Art.Pen;
using static Tool.Art.Signs;
using static Tool.Art.Things;

namespace Tool.Art.Icons;

internal static class SoundIcons
{
    public static IEnumerable<Picture> All =>
    [
        new("PlaySound", Playing),
        new("PlaySoundLooping", Speaker | ArcArrow(69, 48, 17, 50, 320, 8, 12)),
        new("PlaySoundWithEffects", Magic),
        new("PlaySoundWithEffectsChannel", Magic.OnChannel()),
        new("PlaySoundNonBlockingEffectsChannel", (Playing + (Head(58, 74, 90, 15) | Head(76, 74, 90, 15))).OnChannel()),
        new("SoundEffectsEcho", Echo),
        new("SoundEffectsEchoChannel", Echo.OnChannel()),
        new("SoundEffectsDistortion", Distortion),
        new("SoundEffectsDistortionChannel", Distortion.OnChannel()),
        new("SoundEffectsPitch", Pitch),
        new("SoundEffectsPitchChannel", Pitch.OnChannel()),
        new("SoundEffectsOff", NoMagic),
        new("SoundEffectsOffChannel", NoMagic.OnChannel()),
        new("BlockSoundVolume", Loud),
        new("BlockSoundVolumeChannel", Loud.OnChannel()),
        new("StopSoundChannel", Silent.OnChannel()),
        Picture.OfWideValue("MicrophoneLevel", Microphone | Line("M92 70V66M110 70V52M128 70V34M146 70V16", 10)),
        Picture.OfWideValue("MicrophonePitch", Microphone | Note.Move(76, 4)),
    ];

    private static Figure Playing => Speaker | SoundWaves;

    private static Figure Magic => Playing + Sparkle(74, 72);

    /// <summary>
    /// The pale note lies up and to the right, 26 across and 8 up from the bright one.
    /// </summary>
    private static Figure Echo => Note.Scale(0.9f).Move(14, -4).InPale() + Note.Scale(0.9f).Move(-12, 4);

    /// <summary>
    /// The swing about y 48 grows from 24 to 34 and then dies down through 20 and 14 to 0.
    /// </summary>
    private static Figure Distortion => Line("M8 48L20 24L32 72L44 14L56 82L68 28L78 62L88 48", 8);

    /// <summary>
    /// InPale belongs to the last arrow only, so the one pointing up stays bright.
    /// </summary>
    private static Figure Pitch => Note.Scale(0.95f).Move(-14, 2) | Arrow(82, 42, 82, 24, 9, 12) | Arrow(82, 54, 82, 72, 9, 12).InPale();

    /// <summary>
    /// The brackets keep the cross within the disc. Without them the operators would run from left
    /// to right and cut it out of the note and the sparkle too.
    /// </summary>
    private static Figure NoMagic => Note.Scale(0.8f).Move(-20, 12).InPale() + Sparkle(62, 33, 1.5f) + (Disc(75, 75, 20) - Cross(75, 75, 0.8f, 7));

    /// <summary>
    /// The wedge grows from 8 units high at x 50 to 52 at x 88.
    /// </summary>
    private static Figure Loud => Speaker | Area("M50 74V66L88 22V74", 3);

    private static Figure Silent => Speaker | Cross(68, 48, 1.4f, 10);
}
