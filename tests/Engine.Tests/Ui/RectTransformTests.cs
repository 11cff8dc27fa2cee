/*
 * Checks the arithmetic that ties anchors, pivot, offsets, size and position of a RectTransform
 * together. A child hangs below a parent of 200 by 100, and each test sets some of the values and
 * reads the others back. The world is not stepped, so derived values must be right as soon as they
 * are read.
 */
using System.Numerics;
using Engine.Geometry;
using Engine.Objects;
using Engine.Ui;

namespace Engine.Tests.Ui;

public sealed class RectTransformTests
{
    private readonly World world = TestWorld.Create();
    private readonly RectTransform parent;
    private readonly RectTransform child;

    public RectTransformTests()
    {
        parent = Make("parent");
        parent.SizeDelta = new Vector2(200, 100);
        child = Make("child", parent);
    }

    [Fact]
    public void Position_size_and_offsets_are_one_state()
    {
        child.AnchorMin = Vector2.Zero;
        child.AnchorMax = Vector2.One;
        child.Pivot = new Vector2(0, 1);
        child.OffsetMin = new Vector2(10, 20);
        child.OffsetMax = new Vector2(-30, -5);
        // The size delta is the upper offset minus the lower one, (-30 - 10, -5 - 20). The pivot
        // is the upper left corner, so the anchored position takes x from the lower offset and y
        // from the upper one.
        Assert.Equal((new Vector2(-40, -25), new Vector2(10, -5)), (child.SizeDelta, child.AnchoredPosition));
        Assert.Equal(new Rect(0, -75, 160, 75), child.Rect);

        // A new size delta keeps the anchored position, so with the pivot on top the lower edge
        // moves: -5 + 50 = 45.
        child.SizeDelta = new Vector2(-40, -50);
        Assert.Equal((new Vector2(10, 45), new Vector2(-30, -5)), (child.OffsetMin, child.OffsetMax));

        // Width sets the real size. Between anchors 200 apart that is a delta of 50 - 200 = -150.
        child.Width = 50;
        Assert.Equal((new Vector2(50, 50), new Vector2(-150, -50)), (child.Size, child.SizeDelta));
    }

    [Fact]
    public void A_changed_parent_shows_at_once_in_everything_below()
    {
        child.AnchorMin = new Vector2(0, 0.5f);
        child.AnchorMax = new Vector2(1, 0.5f);
        child.SizeDelta = new Vector2(-20, 30);
        var leaf = Make("leaf", child);
        leaf.AnchorMin = leaf.AnchorMax = leaf.Pivot = Vector2.One;
        leaf.SizeDelta = new Vector2(10, 10);
        Assert.Equal(new Vector3(90, 15, 0), leaf.Position);

        parent.Width = 400;
        parent.LocalScale = new Vector3(-2, 1, 1);
        var corners = new Vector3[4];
        leaf.GetWorldCorners(corners);
        // The child is now 380 wide, so the leaf spans x 180 to 190 before the parent's scale of
        // -2 mirrors it. The corners keep their local order, from lower left by way of upper left,
        // and so run from -360 to -380.
        Assert.Equal([new(-360, 5, 0), new(-360, 15, 0), new(-380, 15, 0), new(-380, 5, 0)], corners);
    }

    [Fact]
    public void Reparenting_keeps_place_and_size_in_the_world_or_the_local_values()
    {
        child.AnchorMin = Vector2.Zero;
        child.AnchorMax = Vector2.One;
        child.SizeDelta = Vector2.Zero;
        var other = Make("other");
        other.SizeDelta = new Vector2(50, 50);
        other.LocalPosition = new Vector3(100, 0, 0);

        child.SetParent(other);
        Assert.Equal((new Vector2(200, 100), Vector3.Zero), (child.Size, child.Position));

        // Keeping 200 by 100 below a parent of 50 by 50 left a size delta of (150, 50) and a local
        // x of -100. Taken over unchanged, they add up to 350 by 150 below the first parent.
        child.SetParent(parent, keepWorldPlacement: false);
        Assert.Equal((new Vector2(350, 150), new Vector3(-100, 0, 0)), (child.Size, child.Position));
    }

    private RectTransform Make(string name, Transform? above = null) => world.CreateObject(name, above).AddComponent<RectTransform>();
}
