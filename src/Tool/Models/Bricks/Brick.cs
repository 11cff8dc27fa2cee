using System.Numerics;

namespace Tool.Models.Bricks;

/// <summary>A brick in its place on the grid: x runs to the right, y up from the table, z to the front.</summary>
internal sealed class Brick(Shape shape, Vector3 paint, Bounds place, Vector3 facing, Vector3 top)
{
    public Shape Shape => shape;

    public Vector3 Paint => paint;

    public Bounds Place => place;

    public Vector3 Facing => facing;

    public Vector3 Top => top;

    public Vector3 Across => Vector3.Cross(top, facing);

    /// <summary>Width, height and depth for one who looks at its face.</summary>
    public Vector3 Size => Vector3.Abs(new Vector3(Vector3.Dot(place.Size, Across), Vector3.Dot(place.Size, top), Vector3.Dot(place.Size, facing)));

    /// <summary>The name of the group with which it moves.</summary>
    public string? Group { get; init; }

    /// <summary>Whether it belongs to a thing that lies beside the model.</summary>
    public bool IsBeside { get; init; }

    /// <summary>Where the model's text has it.</summary>
    public int Line { get; init; }

    /// <summary>Where it is built, before any group has moved.</summary>
    public Solid Solid => field ??= Placed(Matrix4x4.Identity, default);

    public Solid Placed(Matrix4x4 motion, Mood mood) =>
        new(shape, Size / 2, paint, Matrix4x4.CreateWorld(place.Middle, -facing, top) * motion) { Brick = this, Mood = mood };

    public override string ToString() => $"the {shape.Name} of line {Line}";
}
