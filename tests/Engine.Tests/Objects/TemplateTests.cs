/*
 * Checks that building from a template or a scene is all or nothing. A component's OnCreated runs
 * only once the whole build stands, and a build that throws leaves no component behind in the
 * world. Hand records how many children it had when OnCreated ran, which tells a pattern that
 * never woke from a finished copy.
 */
using Engine.Objects;

namespace Engine.Tests.Objects;

public sealed class TemplateTests
{
    [Fact]
    public void A_template_answers_without_waking_and_its_copies_wake_whole()
    {
        var world = TestWorld.Create();
        var template = new Template("Clock", clock =>
        {
            clock.SetActive(true);
            clock.AddComponent<Hand>(hand => hand.Length = 3);
            world.CreateObject("pin", clock.Transform);
        });

        var pattern = template.GetComponent<Hand>(world)!;
        // Length 3 shows that the builder ran, and -1 that OnCreated did not, although the builder
        // switches the object on.
        Assert.Equal((3, -1), (pattern.Length, pattern.ChildrenWhenCreated));
        Assert.Empty(world.FindComponents<Hand>(withInactive: true));

        world.Rehearse(template);
        Assert.Empty(world.FindComponents<Hand>(withInactive: true));

        var copy = world.Instantiate(template);
        Assert.Equal("Clock(Clone)", copy.Name);
        // The pin is added after the Hand, so a count of 1 means that OnCreated waited for the end
        // of the builder.
        Assert.Equal(1, copy.GetComponent<Hand>()!.ChildrenWhenCreated);
    }

    [Fact]
    public void Nothing_is_left_of_a_scene_that_fails_to_build()
    {
        var world = TestWorld.Create();
        world.Scenes.Register("Broken", _ =>
        {
            world.CreateObject("half").AddComponent<Hand>();
            throw new InvalidOperationException("broken");
        });

        Assert.Throws<InvalidOperationException>(() => world.Scenes.LoadAdditive("Broken"));
        Assert.False(world.Scenes.IsLoaded("Broken"));
        Assert.Empty(world.FindComponents<Hand>(withInactive: true));
    }

    [Fact]
    public void Nothing_is_left_of_a_template_that_fails_within_a_larger_build()
    {
        var world = TestWorld.Create();
        var broken = new Template("Broken", copy =>
        {
            copy.AddComponent<Hand>();
            throw new InvalidOperationException("broken");
        });

        world.Scenes.Register("Careless", _ => world.Instantiate(broken));
        Assert.Throws<InvalidOperationException>(() => world.Scenes.LoadAdditive("Careless"));
        Assert.Empty(world.FindComponents<Hand>(withInactive: true));

        Hand whole = null!;
        world.Build(() =>
        {
            whole = world.CreateObject("whole").AddComponent<Hand>();
            // Assert.Throws catches the failure inside the outer build, which therefore goes on:
            // only the broken copy may vanish, while "whole" is still created, with 0 children.
            Assert.Throws<InvalidOperationException>(() => world.Instantiate(broken));
        });
        Assert.Equal(0, Assert.Single(world.FindComponents<Hand>(withInactive: true)).ChildrenWhenCreated);
        Assert.True(whole.IsAlive());
    }

    private sealed class Hand : Component
    {
        public int Length { get; set; }

        /// <summary>
        /// Stays -1 until OnCreated has run, since a count of children can't be negative.
        /// </summary>
        public int ChildrenWhenCreated { get; private set; } = -1;

        protected override void OnCreated() => ChildrenWhenCreated = Transform.Children.Count;
    }
}
