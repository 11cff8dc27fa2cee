namespace Tool.Models;

/// <summary>What turns a group.</summary>
internal enum Drive
{
    A,
    B,
    Motor,
    Gear,

    /// <summary>Only a hand, the wind or the table.</summary>
    Pin,
}

/// <summary>Bricks that move together.</summary>
/// <param name="Swing">How far it can turn, in degrees against the clock for one who looks at its axle's face; none for all the way round.</param>
internal sealed record Group(string Name, Drive Drive, (float From, float To)? Swing)
{
    /// <summary>
    /// The angle at a position of its motor. Forwards is with the clock, but A turns the same way in space as B, on the
    /// hub's other side.
    /// </summary>
    public float AngleAt(float position) => Drive == Drive.A ? position : -position;

    public bool Reaches(float angle) => Swing is not var (from, to) || (angle >= from && angle <= to);

    /// <summary>Poses that take it through all its way.</summary>
    public IEnumerable<Pose> Sweep
    {
        get
        {
            var (from, to) = Swing ?? (0, 360);
            var steps = Math.Max(1, (int)MathF.Ceiling((to - from) / 25));
            return Enumerable.Range(0, steps + 1).Select(step => Pose.AsBuilt.With(Name, float.Lerp(from, to, (float)step / steps)));
        }
    }
}
