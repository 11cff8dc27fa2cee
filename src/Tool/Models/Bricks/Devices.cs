/*
 * Defines the shapes of the devices and their cable. A form gives the distance from a point to the
 * surface, negative inside, and a print gives the colour at a point; both measure from the middle
 * of the brick, with the face at z = half.Z. Forms carve round buttons into a Shell with Inlay,
 * and prints test the same places and radii, so a constant changed for one moves the other along.
 */
using System.Numerics;
using static Tool.Models.Bricks.Field;

namespace Tool.Models.Bricks;

/// <summary>The hub, the motor and the colour sensor, as the window of the simulated hub shows them.</summary>
internal static class Devices
{
    private const float EyeRadius = 1.1f;
    private const float AxleRadius = 0.75f;
    private const float LensRadius = 0.52f;

    private static readonly Vector2 Eye = new(1.42f, 0.08f);
    private static readonly Vector2 Nose = new(0, -1.1f);
    private static readonly Vector2 Lamp = new(0, 1.3f);

    private static readonly Vector3 Red = Paint.Of(0xe5503f);
    private static readonly Vector3 Green = Paint.Of(0x3f9a3a);
    private static readonly Vector3 Blue = Paint.Of(0x0d97f5);
    private static readonly Vector3 Rim = Paint.Of(0xe9d9b2);

    /// <summary>Each of its motors turns an eye, and the axle in the middle of the side next to that eye: A on its own left.</summary>
    public static readonly Shape Hub = new("hub", HubForm) { OnlySize = new(6, 4, 4), Print = HubPrint };

    public static readonly Shape Motor = new("motor", MotorForm) { OnlySize = new(3, 2, 2), Print = MotorPrint };

    public static readonly Shape Sensor = new("sensor", SensorForm) { OnlySize = new(3, 2, 1), Print = SensorPrint };

    /// <summary>
    /// A rod with round ends: z counts only beyond the straight part. With half.X 0.5 and half.Z 2,
    /// that part ends at 1.5 and the cap at 2.
    /// </summary>
    public static readonly Shape Cable = new("cable", (at, half) => (at with { Z = MathF.Max(0, MathF.Abs(at.Z) - half.Z + half.X) }).Length() - half.X);

    private static float HubForm(Vector3 at, Vector3 half)
    {
        var shell = Shell(at, half, 0.85f);
        // Inlays only take material away, so further out the shell's distance is never more than
        // the full one, and the buttons can be skipped.
        if (shell > 0.1f)
            return shell;

        // The absolute x lets one inlay serve both eyes, and another both axles.
        var (x, face) = (MathF.Abs(at.X), at.Z - half.Z);
        // The groove is a ring around the radius, 0.035 to either side and 0.22 deep: for an eye,
        // from 1.065 to 1.135.
        shell = Inlay(shell, Length(x - Eye.X, at.Y - Eye.Y), face, EyeRadius);
        shell = Inlay(shell, Length(x, at.Y - Nose.Y), face, 0.45f);
        shell = Inlay(shell, Length(x, at.Y - Lamp.Y), face, 0.34f);
        return Inlay(shell, Length(at.Y, at.Z), x - half.X, AxleRadius);
    }

    private static Vector3 HubPrint(Vector3 at, Vector3 half, Vector3 paint, Mood mood)
    {
        if (MathF.Abs(at.X) > half.X - 0.3f && Length(at.Y, at.Z) < AxleRadius)
            return Length(at.Y, at.Z) < 0.25f ? Paint.Dark : Paint.White;

        if (at.Z < half.Z - 0.4f)
            return Red;

        // Measured from the eye on the point's own side and scaled so that its rim is at 1. At
        // rest the angles 160 and 200 put both pupils low and a little towards the nose.
        var onEye = new Vector2(at.X - MathF.CopySign(Eye.X, at.X), at.Y - Eye.Y) / EyeRadius;
        if (onEye.Length() < 1)
            return Disc(onEye, at.X < 0 ? mood.B + 160 : mood.A + 200, mood.EyesShut);

        return Length(at.X, at.Y - Nose.Y) < 0.45f ? Paint.OfBricks["yellow"]
            : Length(at.X, at.Y - Lamp.Y) < 0.34f ? 1.6f * (mood.Light ?? Paint.White)
            : Red;
    }

    private static float MotorForm(Vector3 at, Vector3 half) => Inlay(Shell(at, half, 0.35f), Length(at.X, at.Y), at.Z - half.Z, AxleRadius);

    /// <summary>
    /// The angle is fixed at 0, so the mark on the motor's disc points up whatever the mood.
    /// </summary>
    private static Vector3 MotorPrint(Vector3 at, Vector3 half, Vector3 paint, Mood mood) =>
        at.Z > half.Z - 0.4f && Length(at.X, at.Y) < AxleRadius ? Disc(new Vector2(at.X, at.Y) / AxleRadius, 0, isShut: false) : Green;

    private static float SensorForm(Vector3 at, Vector3 half) =>
        Inlay(Shell(at, half, 0.35f), Length(MathF.Abs(at.X) - 0.7f, at.Y), at.Z - half.Z, LensRadius);

    private static Vector3 SensorPrint(Vector3 at, Vector3 half, Vector3 paint, Mood mood)
    {
        // The offset from the nearer lens keeps its sign, so the white glint sits at the upper
        // left of both. It is tested before the lens colours, which would otherwise cover it.
        var x = at.X - MathF.CopySign(0.7f, at.X);
        return at.Z < 0 || Length(x, at.Y) > LensRadius ? Blue
            : Length(x + 0.15f, at.Y - 0.18f) < 0.11f ? Paint.White
            : at.X < 0 ? 1.3f * Paint.Of(0xff2222)
            : Length(x, at.Y) is > 0.2f and < 0.34f ? Paint.Dark : Paint.Of(0x1c1826);
    }

    private static float Shell(Vector3 at, Vector3 half, float corner) => Cut(Rectangle(at.X, at.Y, half.X, half.Y, corner), Slab(at.Z, half.Z), 0.28f);

    /// <summary>Parts a round button from the shell by a groove.</summary>
    private static float Inlay(float shell, float fromMiddle, float height, float radius) =>
        Cut(shell, -MathF.Max(Slab(fromMiddle - radius, 0.035f), -height - 0.22f), 0.1f);

    /// <summary>What a motor turns: white with a marked rim, and a pupil that shows its angle.</summary>
    private static Vector3 Disc(Vector2 at, float degrees, bool isShut)
    {
        // Folding into twelve sectors turns one thin stripe into a dark mark every 30 degrees.
        // These marks don't turn with the angle.
        if (at.Length() > 0.82f)
            return Sector(at.X, at.Y, 12).X < 0.03f ? Rim * 0.5f : Rim;

        // A closed lid is the lower arc of a circle around (0, 0.4) with radius 0.65, lowest at y
        // = -0.25.
        if (isShut)
            return at.Y < 0.1f && MathF.Abs(Length(at.X, at.Y - 0.4f) - 0.65f) < 0.08f ? Paint.Pupil : Paint.White;

        // 0 degrees points up and 90 towards positive x. The glint is cut out at a fixed offset
        // from the pupil's middle, so it stays at the upper left while the pupil goes round.
        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(degrees));
        var fromPupil = at - 0.26f * new Vector2(sine, cosine);
        return fromPupil.Length() < 0.42f && Length(fromPupil.X + 0.13f, fromPupil.Y - 0.16f) > 0.11f ? Paint.Pupil : Paint.White * 1.1f;
    }
}
