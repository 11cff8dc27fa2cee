using static Tool.Sounds.Synthesis.Sources;

namespace Tool.Sounds.Synthesis;

/// <summary>Things that many sounds are made with.</summary>
internal static class Workshop
{
    /// <summary>A knock on a small block of wood.</summary>
    public static Wave Wood(double pitch, double seconds = 0.11) =>
        (Body(seconds, pitch, (1, 1, 1), (2.57, 0.4, 0.5), (4.2, 0.15, 0.3)) + Noise(0.012).Around(pitch * 3).Struck() * 0.35).Full();

    /// <summary>A pat on a cardboard box.</summary>
    public static Wave Board(double pitch = 190) =>
        (Body(0.15, pitch, (1, 1, 1), (1.6, 0.7, 0.7), (2.3, 0.6, 0.5), (3.4, 0.4, 0.4)) + Noise(0.09).Around(pitch * 4.5, 0.8).Struck() * 0.7).Full();

    /// <summary>One building brick that meets another. Sizes go from 0 to 1.</summary>
    public static Wave Brick(double size = 0.5) =>
        (Body(0.05, 2000 - 900 * size, (1, 1, 1), (1.47, 0.6, 0.7), (2.2, 0.3, 0.5), (0.45, 0.5, 0.9)) + Noise(0.01).Around(2600).Struck() * 0.5).Full();

    public static Wave Metal(double pitch, double seconds) =>
        (Body(seconds, pitch, (1, 1, 1), (1.59, 0.7, 0.8), (2.14, 0.6, 0.6), (2.76, 0.5, 0.55), (3.6, 0.3, 0.35), (5.4, 0.2, 0.2))
            + Noise(0.02).Around(pitch * 3).Struck() * 0.6).Full();

    /// <summary>Its first two modes lie close together, and beat.</summary>
    public static Wave Bell(double pitch, double seconds) =>
        Body(seconds, pitch, (1, 1, 1), (1.003, 0.4, 1), (2, 0.25, 0.6), (2.76, 0.25, 0.35), (5.4, 0.08, 0.15));

    /// <summary>Air that something passes through.</summary>
    public static Wave Swish(double seconds, Contour pitch) => Noise(seconds).Around(pitch, 1.6).Above(pitch * 0.6).Fade(seconds * 0.45, seconds * 0.55).Full();

    public static Wave Paper(double seconds, Contour pitch) =>
        (Crackle(seconds, 700).Around(pitch * 1.3, 0.9) + Noise(seconds).Around(pitch, 0.8) * 0.35).Fade(seconds * 0.25, seconds * 0.6).Full();

    /// <summary>Board that slides over board: its flutes rub.</summary>
    public static Wave Slide(double seconds, Contour pitch) =>
        (Swish(seconds, pitch) + Noise(seconds, 1).Around(pitch * 0.6, 2).Chop(pitch * 0.07, 2).Fade(seconds * 0.3, seconds * 0.5) * 0.6).Full();

    /// <summary>A small geared motor.</summary>
    public static Wave Servo(double seconds, Contour pitch) =>
        (Saw(seconds, pitch.Wander(20, 0.015)).Through(3, 900, 1900) + Noise(seconds).Around(pitch * 6, 3).Chop(pitch * 0.2, 2) * 0.35).Fade(0.03, 0.05).Full();

    public static Wave Steam(double seconds) => Noise(seconds).Around([3400, 2800, 2200], 1.1).Shape([1, 0.8, 0.4, 0]).Fade(0.015, 0);

    /// <summary>A piston engine that fires so many times a second.</summary>
    public static Wave Motor(double seconds, Contour rate)
    {
        var firing = rate.Wander((int)(seconds * 30), 0.05);
        var exhaust = (Saw(seconds, firing) + Saw(seconds, firing * 0.5) * 0.5).Above(220).Through(2, 480, 950, 260);
        return (exhaust + Noise(seconds).Around(900, 0.7).Chop(firing) * 0.4).Overdriven(2).Below(2600).Fade(0.03, 0.2);
    }

    /// <summary>A bubble rings, and rises in pitch as it nears the surface.</summary>
    public static Wave Bubble(double pitch, double seconds = 0.12) => Sine(seconds, [pitch, pitch * 1.5, pitch * 1.9, pitch * 2.2]).Struck().Full();

    public static Wave Beep(double seconds, Contour pitch) => Square(seconds, pitch).Below(pitch * 2.5).Fade(0.006, Math.Min(0.04, seconds / 3));

    public static Wave Whistle(double seconds, Contour pitch) =>
        (Sine(seconds, pitch) + Sine(seconds, pitch * 2) * 0.08 + Noise(seconds).Around(pitch, 9) * 0.22).Fade(Math.Min(0.04, seconds / 4), seconds / 4).Full();
}
