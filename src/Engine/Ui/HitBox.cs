using System.Numerics;
using Engine.Geometry;
using Engine.Objects;

namespace Engine.Ui;

/// <summary>An invisible box around an object in the world, for rays to meet.</summary>
public sealed class HitBox : Component
{
    /// <summary>In the space of its object.</summary>
    [Authored]
    public Box Box { get; set; } = new(Vector3.Zero, Vector3.One);

    internal bool TryHit(in Ray ray, out float distance)
    {
        distance = 0;
        if (!Matrix4x4.Invert(Transform.LocalToWorld, out var toLocal))
            return false;

        // The direction keeps its changed length, so that distances stay those of the world.
        var local = new Ray(Vector3.Transform(ray.Origin, toLocal), Vector3.TransformNormal(ray.Direction, toLocal), ray.IsLine);
        return Box.TryHit(local, out distance);
    }

    protected internal override void OnEnabled() => World.Views.Add(this);

    protected internal override void OnDisabled() => World.Views.Remove(this);
}
