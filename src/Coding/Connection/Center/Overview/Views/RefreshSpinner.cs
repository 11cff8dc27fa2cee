/*
 * Works out the ring afresh in each update from the time since start: it fills for 1.5 seconds,
 * then empties for as long, while the whole image turns. ResetAnimation begins again with the
 * filling but leaves the turn as it is.
 */
using System.Numerics;

namespace Modules.ConnectionCenter.Internal;

/// <summary>A turning ring that fills and empties without end.</summary>
public sealed class RefreshSpinner : Component
{
    private const float AnimationTime = 1.5f;

    private double start;

    [Authored] public Image SpinnerImage { get; set; } = null!;

    /// <summary>From 0 to 1.</summary>
    [Authored] public Curve Curve { get; set; } = null!;

    /// <summary>Degrees a second.</summary>
    [Authored] public float RotationSpeed { get; set; } = -60;

    public void ResetAnimation() => start = World.Clock.Time;

    protected override void OnFirstUpdate() => ResetAnimation();

    protected override void OnUpdate()
    {
        // Runs from 0 to 2: after 0.75 seconds it is 0.5 and filling, after 2.25 seconds 1.5 and
        // emptying, with the curve read at 0.5 both times.
        var phase = (float)((World.Clock.Time - start) / AnimationTime % 2);
        var isFilling = phase < 1;
        SpinnerImage.Fill = SpinnerImage.Fill with { Clockwise = isFilling, Amount = Curve.At(isFilling ? phase : 2 - phase) };

        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(RotationSpeed * World.Clock.SmoothDelta));
        // Normalized, since rounding errors would add up over many small turns.
        Transform.LocalRotation = Quaternion.Normalize(Transform.LocalRotation * turn);
    }
}
