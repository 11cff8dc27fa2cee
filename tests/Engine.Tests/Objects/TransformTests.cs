/*
 * Checks how transforms combine local values with those of their parents, and what a change of
 * parent keeps.
 */
using System.Numerics;
using Engine.Objects;

namespace Engine.Tests.Objects;

public sealed class TransformTests
{
    private readonly World world = TestWorld.Create();

    [Fact]
    public void World_values_follow_every_change_above_at_once()
    {
        var top = world.CreateObject("top").Transform;
        var middle = world.CreateObject("middle", top).Transform;
        var leaf = world.CreateObject("leaf", middle).Transform;
        leaf.LocalPosition = new Vector3(1, 0, 0);
        Assert.Equal(new Vector3(1, 0, 0), leaf.Position);

        top.LocalScale = new Vector3(2, 2, 2);
        middle.LocalPosition = new Vector3(0, 3, 0);
        // The leaf lies at (1, 3, 0) within top, and top's scale of 2 makes that (2, 6, 0).
        Assert.Equal(new Vector3(2, 6, 0), leaf.Position);

        leaf.Position = new Vector3(4, 4, 0);
        // Backwards: (4, 4, 0) halved is (2, 2, 0), less middle's (0, 3, 0) gives (2, -1, 0).
        Assert.Equal(new Vector3(2, -1, 0), leaf.LocalPosition);
    }

    [Fact]
    public void Reparenting_keeps_the_world_or_the_local_placement()
    {
        var shelf = world.CreateObject("shelf").Transform;
        shelf.LocalPosition = new Vector3(10, 0, 0);
        shelf.LocalScale = new Vector3(2, 2, 1);
        shelf.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI / 2);
        var cup = world.CreateObject("cup").Transform;
        cup.LocalPosition = new Vector3(1, 1, 0);

        cup.SetParent(shelf);
        // The quarter turn brings rounding errors, hence a distance instead of equality.
        Assert.True(Vector3.Distance(new Vector3(1, 1, 0), cup.Position) < 1e-4f);
        Assert.Equal(new Vector3(0.5f, 0.5f, 1), cup.LocalScale);

        cup.SetParent(null, keepWorldPlacement: false);
        // Without a parent the local scale, kept as it was, is the whole scale.
        Assert.Equal(new Vector3(0.5f, 0.5f, 1), cup.AccumulatedScale);
        Assert.Throws<InvalidOperationException>(() => shelf.SetParent(shelf));
    }
}
