using System.Numerics;
using Engine.Geometry;
using Engine.Objects;
using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace Pivra.Tests.Course;

/// <summary>
/// A floor with papers and icebergs, on which a model goes as its wheels turn, and its sensor sees what lies below or stands ahead.
/// It is measured in the cells of the model's bricks; the model starts at zero and looks along x, and y is to its right.
/// </summary>
internal sealed class Floor : Component
{
    /// <summary>What the sensor tells distances in, and how many of them it can see.</summary>
    private const float CellsPerStep = 2;
    private const int StepsSeen = 10;

    private Vector2 start;
    private Vector2 wheels;

    public HubState Hub { get; set; } = null!;

    public Chassis Model { get; set; } = Chassis.FireEngine;

    public (SensedColor Color, Rect Place)[] Papers { get; set; } = [];

    public Rect[] Icebergs { get; set; } = [];

    /// <summary>The middle between the driven wheels.</summary>
    public Vector2 Place { get; private set; }

    /// <summary>In degrees to the right.</summary>
    public float Heading => (wheels.X - start.X - wheels.Y + start.Y) * Model.CellsPerDegree / Model.Track * 180 / MathF.PI;

    public SensedColor Below => Papers.FirstOrDefault(paper => paper.Place.Contains(Sensor), (SensedColor.None, default)).Color;

    /// <summary>The iceberg that it has come up to.</summary>
    public int? Ahead => Enumerable.Range(0, StepsSeen).Select(FindIceberg).FirstOrDefault(found => found is not null);

    private Vector2 Sensor => Place + Model.SensorAhead * Way;

    private Vector2 Way => new(MathF.Cos(Heading * MathF.PI / 180), MathF.Sin(Heading * MathF.PI / 180));

    private Vector2 Turned => new((float)Hub.Motors[Socket.A].Angle, (float)Hub.Motors[Socket.B].Angle);

    /// <param name="size">Of a side.</param>
    public static (SensedColor Color, Rect Place) Paper(SensedColor color, float x, float y, float size) => (color, Thing(x, y, size));

    /// <inheritdoc cref="Paper"/>
    public static Rect Thing(float x, float y, float size) => new(x - size / 2, y - size / 2, size, size);

    /// <summary>Ahead, to the right and ahead again, as the picture of "Follow the colours" shows.</summary>
    public static (SensedColor Color, Rect Place)[] Course(float paperSize) =>
        [Paper(SensedColor.Yellow, 50, 0, paperSize), Paper(SensedColor.Green, 50, 50, paperSize), Paper(SensedColor.Red, 100, 50, paperSize)];

    /// <summary>As its driver sees it: X ahead of the driven wheels, and Y to their right.</summary>
    public Vector2 SeenFromWheel(Vector2 point) => new(Vector2.Dot(point - Place, Way), Vector2.Dot(point - Place, new Vector2(-Way.Y, Way.X)));

    public void Restart() => (start, wheels, Place) = (Turned, Turned, Vector2.Zero);

    protected override void OnCreated() => Restart();

    protected override void OnUpdate()
    {
        var way = Turned - wheels;
        wheels = Turned;
        Place += (way.X + way.Y) / 2 * Model.CellsPerDegree * Way;
        Hub.Color = Below;
        if (Icebergs is not [])
            Hub.Distance = Enumerable.Range(0, StepsSeen).TakeWhile(step => FindIceberg(step) is null).Count();
    }

    private int? FindIceberg(int step) => Array.FindIndex(Icebergs, iceberg => iceberg.Contains(Sensor + step * CellsPerStep * Way)) is >= 0 and var found ? found : null;

    /// <param name="Wheel">Across.</param>
    /// <param name="Track">From wheel to wheel.</param>
    /// <param name="SensorAhead">Of the driven wheels.</param>
    internal sealed record Chassis(float Wheel, float Track, float SensorAhead)
    {
        public static readonly Chassis FireEngine = new(5, 8, 18);
        public static readonly Chassis PolarHauler = new(6, 9, 11);

        public float CellsPerDegree => Wheel * MathF.PI / 360;
    }
}
