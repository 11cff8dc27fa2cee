using System.Numerics;
using Engine.Geometry;
using Engine.Objects;
using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace Pivra.Tests.Course;

/// <summary>
/// A floor with papers, on which the fire engine goes as its wheels turn, and its sensor sees what lies below it. It is measured
/// in the cells of the model's bricks; the engine starts at zero and looks along x, and y is to its right.
/// </summary>
internal sealed class Floor : Component
{
    private const float CellsPerDegree = 5 * MathF.PI / 360;
    private const float Track = 8;
    private const float SensorAhead = 18;

    private Vector2 start;
    private Vector2 wheels;

    public HubState Hub { get; set; } = null!;

    public (SensedColor Color, Rect Place)[] Papers { get; set; } = [];

    /// <summary>The middle between the driven wheels.</summary>
    public Vector2 Place { get; private set; }

    /// <summary>In degrees to the right.</summary>
    public float Heading => (wheels.X - start.X - wheels.Y + start.Y) * CellsPerDegree / Track * 180 / MathF.PI;

    public SensedColor Below => Papers.FirstOrDefault(paper => paper.Place.Contains(Place + SensorAhead * Ahead), (SensedColor.None, default)).Color;

    private Vector2 Ahead => new(MathF.Cos(Heading * MathF.PI / 180), MathF.Sin(Heading * MathF.PI / 180));

    private Vector2 Turned => new((float)Hub.Motors[Socket.A].Angle, (float)Hub.Motors[Socket.B].Angle);

    /// <param name="size">Of a side.</param>
    public static (SensedColor Color, Rect Place) Paper(SensedColor color, float x, float y, float size) => (color, new Rect(x - size / 2, y - size / 2, size, size));

    /// <summary>Ahead, to the right and ahead again, as the picture of "Follow the colours" shows.</summary>
    public static (SensedColor Color, Rect Place)[] Course(float paperSize) =>
        [Paper(SensedColor.Yellow, 50, 0, paperSize), Paper(SensedColor.Green, 50, 50, paperSize), Paper(SensedColor.Red, 100, 50, paperSize)];

    public void Restart() => (start, wheels, Place) = (Turned, Turned, Vector2.Zero);

    protected override void OnCreated() => Restart();

    protected override void OnUpdate()
    {
        var way = Turned - wheels;
        wheels = Turned;
        Place += (way.X + way.Y) / 2 * CellsPerDegree * Ahead;
        Hub.Color = Below;
    }
}
