using System.Numerics;

namespace Tool.Models.Bricks;

/// <summary>The distance to a shape that fills a box of twice <paramref name="half"/> around the origin. It faces along z, its top is y.</summary>
internal delegate float Form(Vector3 at, Vector3 half);

/// <summary>The colour at a point of a shape that was asked for in <paramref name="paint"/>.</summary>
internal delegate Vector3 Print(Vector3 at, Vector3 half, Vector3 paint, Mood mood);

/// <summary>A kind of brick.</summary>
internal sealed record Shape(string Name, Form Distance)
{
    public Print? Print { get; init; }

    /// <summary>Whether its flat sides show the small diamonds by which bricks hold, one for each cell of the grid.</summary>
    public bool HasDiamonds { get; init; }

    /// <summary>Given for the hub, the motor and the sensor, which come in one size and one colour.</summary>
    public Vector3? OnlySize { get; init; }

    public bool IsDevice => OnlySize is not null;
}
