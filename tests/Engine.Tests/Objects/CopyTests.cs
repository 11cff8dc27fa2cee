/*
 * Copies object trees with Instantiate and checks which values, links and children the copy gets.
 * The nested Lamp has authored properties, an event and a value noted on creation, so that each
 * can be told apart in the copy.
 */
using System.Numerics;
using Engine.Objects;

namespace Engine.Tests.Objects;

public sealed class CopyTests
{
    [Fact]
    public void A_copy_takes_authored_values_and_links_into_itself_and_nothing_else()
    {
        var world = TestWorld.Create();
        var outside = world.CreateObject("outside");
        var original = world.CreateObject("lamp");
        var bulb = world.CreateObject("bulb", original.Transform);
        bulb.SetActive(false);
        bulb.Transform.LocalPosition = new Vector3(1, 2, 3);
        // The values are set in this callback so that they are there before OnCreated.
        var lamp = original.AddComponent<Lamp>(made =>
        {
            made.Links = [bulb, outside];
            made.Power = 5;
        });
        lamp.Switched += () => { };

        var copy = world.Instantiate(original);
        var copied = copy.GetComponent<Lamp>()!;
        var copiedBulb = copy.Transform.Children[0].Object;

        Assert.Equal("lamp(Clone)", copy.Name);
        // The link to the bulb now leads to the copied bulb, while the one to an object outside
        // the tree stays.
        Assert.Equal([copiedBulb, outside], copied.Links);
        Assert.NotSame(lamp.Links, copied.Links);
        // PowerWhenCreated is not authored, so its 5 shows that Power was copied before OnCreated
        // ran. The subscriber is not copied.
        Assert.Equal((5, 5, false), (copied.Power, copied.PowerWhenCreated, copied.IsHeard));
        Assert.Equal((false, new Vector3(1, 2, 3)), (copiedBulb.ActiveSelf, copiedBulb.Transform.LocalPosition));
    }

    /// <summary>
    /// The copy holds one twig without children: it must not contain itself, although it hangs
    /// below the original twig.
    /// </summary>
    [Fact]
    public void A_copy_can_go_below_its_original()
    {
        var world = TestWorld.Create();
        var original = world.CreateObject("branch");
        var twig = world.CreateObject("twig", original.Transform);

        var copy = world.Instantiate(original, twig.Transform);
        Assert.Equal(twig.Transform, copy.Transform.Parent);
        Assert.Empty(Assert.Single(copy.Transform.Children).Children);
    }

    private sealed class Lamp : Component
    {
        public event Action? Switched;

        [Authored]
        public List<EngineObject> Links { get; set; } = [];

        [Authored]
        public int Power { get; set; }

        public int PowerWhenCreated { get; private set; }

        public bool IsHeard => Switched != null;

        protected override void OnCreated() => PowerWhenCreated = Power;
    }
}
