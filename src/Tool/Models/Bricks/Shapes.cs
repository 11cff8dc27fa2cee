/*
 * Describes each brick by a function from a point to its distance from the surface, below zero
 * inside, and for some also by a function that gives the colour there. Points come in the brick's
 * own space, as Solid moves them there before it calls Shape.Distance. Cut keeps what two forms
 * share, and cutting with a negated form takes that form away. Profile and Figure make whole
 * bricks from flat outlines.
 */
using System.Numerics;
using static Tool.Models.Bricks.Field;

namespace Tool.Models.Bricks;

/// <summary>The brick set.</summary>
internal static class Shapes
{
    /// <summary>What a slope keeps of its low side and of its top, so that it has no sharp edge.</summary>
    private const float Lip = 0.14f;

    public static readonly Shape Gear = new("gear", GearForm) { Print = (at, half, paint, _) => Length(at.X, at.Y) < 0.42f ? Paint.White : paint };

    public static readonly Shape Wheel = new("wheel", WheelForm) { Print = WheelPrint };

    /// <summary>
    /// Gear and Wheel must stand above this list, because static fields are set in textual order
    /// and would still be null here. In the outlines given to Profile, half.X is half the depth,
    /// since Profile passes half.Z and half.Y.
    /// </summary>
    public static readonly IReadOnlyList<Shape> All =
    [
        new("block", Box) { HasDiamonds = true },
        Profile("slope", (z, y, half) => Side(z, y, new(-half.X + Lip, half.Y), new(half.X, -half.Y + Lip))),
        Profile("curve", (z, y, half) => Oval(z + half.X, y + half.Y, 2 * half.X, 2 * half.Y)),
        Profile("cove", (z, y, half) => -Oval(z - half.X, y - half.Y, 2 * half.X - 2 * Lip, 2 * half.Y - 2 * Lip)),
        Figure("roof", (x, y, half) => Cut(Side(MathF.Abs(x), y, new(Lip, half.Y), new(half.X + Lip, -half.Y)), Rectangle(x, y, half.X, half.Y))) with { HasDiamonds = true },
        Figure("arch", (x, y, half) => Cut(Oval(x, y + half.Y, half.X, 2 * half.Y), -y - half.Y)) with { HasDiamonds = true },
        Figure("pad", (x, y, half) => Rectangle(x, y, half.X, half.Y, MathF.Min(1.5f, MathF.Min(half.X, half.Y)))),
        Figure("drum", (x, y, half) => Oval(x, y, half.X, half.Y)),
        Figure("ring", (x, y, half) => Ring(x, y, half)),
        Figure("claw", (x, y, half) => Cut(Ring(x, y, half), MathF.Min(0.3f * half.X - MathF.Abs(x), y))),
        Figure("smile", Smile),
        Figure("star", Star),
        Figure("heart", Heart),
        new("ball", Egg),
        new("dome", (at, half) => Cut(Egg(at with { Z = at.Z + half.Z }, half with { Z = 2 * half.Z }), -at.Z - half.Z, 0.1f)),
        new("cone", (at, half) => Cut(Side(Length(at.X, at.Y), at.Z, new(0.16f, half.Z), new(half.X + 0.06f, -half.Z)), Slab(at.Z, half.Z), 0.14f)),
        new("bend", Bend),
        new("stick", (at, half) => MathF.Min(Cut(Length(at.X, at.Y) - 0.13f, Slab(at.Z, half.Z - 0.2f), 0.05f), Bead(at, half))),
        Wheel,
        new("eye", (at, half) => Cut(Egg(at with { Z = at.Z + half.Z / 2 }, half with { Z = 1.5f * half.Z }), -at.Z - half.Z, 0.05f)) { Print = EyePrint },
        Gear,
        Devices.Hub,
        Devices.Motor,
        Devices.Sensor,
    ];

    /// <summary>A box that is cut away between its face and its top.</summary>
    private static Shape Profile(string name, Func<float, float, Vector2, float> cut) =>
        new(name, (at, half) => Cut(Cut(Rectangle(at.Z, at.Y, half.Z, half.Y), cut(at.Z, at.Y, new(half.Z, half.Y)), 0.12f), Slab(at.X, half.X))) { HasDiamonds = true };

    /// <summary>An outline on the face that runs through to the back.</summary>
    private static Shape Figure(string name, Func<float, float, Vector2, float> outline) =>
        new(name, (at, half) => Cut(outline(at.X, at.Y, new(half.X, half.Y)), Slab(at.Z, half.Z)));

    /// <summary>
    /// The band lies inside the oval's edge and is twice halfWidth wide: 0.5 for a half.X of 1, and
    /// 0.8 from 1.6 upwards.
    /// </summary>
    private static float Ring(float x, float y, Vector2 half)
    {
        var halfWidth = MathF.Min(0.4f, half.X / 4);
        return Slab(Oval(x, y, half.X, half.Y) + halfWidth, halfWidth);
    }

    /// <summary>
    /// A stroke along an arc, with round ends. The radius follows from half the chord and the
    /// height: halves of 1.2 and 0.7 give reach 1, sag 1 and radius 1. half.Y must exceed Stroke,
    /// or sag is not above zero.
    /// </summary>
    private static float Smile(float x, float y, Vector2 half)
    {
        const float Stroke = 0.2f;
        var (reach, sag) = (half.X - Stroke, 2 * (half.Y - Stroke));
        var radius = (reach * reach + sag * sag) / (2 * sag);
        var fromMiddle = new Vector2(MathF.Abs(x), y + half.Y - Stroke - radius);
        var end = new Vector2(reach, sag - radius);
        var isPastEnd = end.X * fromMiddle.Y > end.Y * fromMiddle.X;
        return (isPastEnd ? Vector2.Distance(fromMiddle, end) : MathF.Abs(fromMiddle.Length() - radius)) - Stroke;
    }

    private static float Star(float x, float y, Vector2 half)
    {
        var point = Sector(x, y, 5);
        // The notch lies about 36 degrees from the tip, half of a fifth of a turn. The 0.15 taken
        // from the tip comes back as the rounding below, so the star reaches half.X; half.Y plays
        // no part.
        var (tip, notch) = (new Vector2(0, half.X - 0.15f), new Vector2(0.27f, 0.37f) * half.X);
        return MathF.CopySign(Line(point.X, point.Y, tip, notch), Side(point.X, point.Y, tip, notch)) - 0.15f;
    }

    private static float Heart(float x, float y, Vector2 half)
    {
        // Works in parts of half, so the result is scaled back by the smaller half, lest the
        // distance come out too large along the short side.
        var (across, up) = (MathF.Abs(x) / half.X, y / half.Y);
        var lobe = Length(across - 0.45f, up - 0.42f) - 0.55f;
        var tip = Cut(Side(across, up, new(0.87f, 0.06f), new(0, -1)), Side(across, up, new(0, 0.6f), new(0.87f, 0.06f)), 0);
        return MathF.Min(lobe, tip) * MathF.Min(half.X, half.Y);
    }

    /// <summary>A quarter of a pipe, from the bottom to the back.</summary>
    private static float Bend(Vector3 at, Vector3 half)
    {
        // Measured from the lower back edge, around which the pipe bends. Its middle line stays
        // half.X short of the far faces, so the pipe's outside just meets them.
        var (z, y) = (at.Z + half.Z, at.Y + half.Y);
        return Cut(Length(Oval(z, y, 2 * half.Z - half.X, 2 * half.Y - half.X), at.X) - half.X, MathF.Max(-z, -y));
    }

    /// <summary>
    /// Mirrors z, so one ball of radius half.X serves both ends.
    /// </summary>
    private static float Bead(Vector3 at, Vector3 half) => (at with { Z = MathF.Abs(at.Z) - half.Z + half.X }).Length() - half.X;

    private static float WheelForm(Vector3 at, Vector3 half)
    {
        var reach = Length(at.X, at.Y);
        var tyre = Cut(reach - half.X, Slab(at.Z, half.Z), MathF.Min(0.6f, half.Z));
        // Treads and dish only take away, so out here the plain tyre does not overstate the
        // distance and the rest can be skipped.
        if (tyre > 0.1f)
            return tyre;

        // The tread count grows by whole cells: a half.X of 1.5 gives 8 and 2 gives 12. Each
        // groove is 0.22 wide and 0.22 deep.
        if (reach > 0.75f * half.X)
            return Cut(tyre, -Cut(Sector(at.X, at.Y, 4 * (int)half.X + 4).X - 0.11f, half.X - 0.22f - reach, 0.05f), 0.08f);

        var dish = Cut(Slab(reach - 0.39f * half.X, 0.17f * half.X), half.Z - 0.25f - MathF.Abs(at.Z));
        return Cut(tyre, -dish, 0.1f);
    }

    private static Vector3 WheelPrint(Vector3 at, Vector3 half, Vector3 paint, Mood mood)
    {
        // In parts of the radius; the white dots at 0.39 sit in the middle of the dish that
        // WheelForm cuts.
        var spoke = Sector(at.X, at.Y, 3) / half.X;
        return spoke.Length() > 0.66f ? Paint.Dark : spoke.Length() < 0.21f || Length(spoke.X, spoke.Y - 0.39f) < 0.08f ? Paint.White : paint;
    }

    private static float GearForm(Vector3 at, Vector3 half)
    {
        // The cast drops part teeth: a half.X of 1.5 gives 7. Teeth stand 0.5 above the round
        // body, and the groove, 0.15 deep on both sides, shrinks to nothing at a half.X of 1.
        var point = Sector(at.X, at.Y, (int)(5 * half.X));
        var tooth = Rectangle(point.X, point.Y, 0.27f, half.X);
        var groove = Cut(Slab(point.Length() - 0.25f - 0.2f * half.X, 0.2f * half.X - 0.2f), half.Z - 0.15f - MathF.Abs(at.Z), 0.05f);
        return Cut(Cut(MathF.Min(point.Length() - half.X + 0.5f, tooth), Slab(at.Z, half.Z), 0.12f), -groove, 0.05f);
    }

    /// <summary>The colour of the brick is that of the iris.</summary>
    private static Vector3 EyePrint(Vector3 at, Vector3 half, Vector3 paint, Mood mood)
    {
        var (x, y) = (at.X / half.X, at.Y / half.Y);
        if (mood.EyesShut)
            return y < 0.1f && MathF.Abs(Length(x, y - 0.45f) - 0.75f) < 0.09f ? Paint.Pupil : Paint.White;

        // Tested before the pupil, which these two glints overlap.
        if (Length(x + 0.17f, y - 0.22f) < 0.18f || Length(x - 0.2f, y + 0.24f) < 0.08f)
            return Paint.White * 1.5f;

        return Length(x, y + 0.03f) switch
        {
            < 0.53f => Paint.Pupil,
            < 0.72f => paint,
            _ => Paint.White,
        };
    }
}
