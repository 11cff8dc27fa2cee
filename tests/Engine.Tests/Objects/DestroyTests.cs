/*
 * Checks what holds between a call of Destroy and the next step, which carries it out. Until then
 * an object counts as alive and knows its parent, but is no longer among the parent's children.
 * The nested Leaving records in its last hook how much of the tree still lives, and Duplicate
 * destroys itself on creation.
 */
using Engine.Objects;

namespace Engine.Tests.Objects;

public sealed class DestroyTests
{
    private readonly World world = TestWorld.Create();

    /// <summary>
    /// Each Destroy takes the child out of the list being walked, and still all five must be
    /// visited.
    /// </summary>
    [Fact]
    public void A_loop_may_destroy_the_children_it_walks_over()
    {
        var parent = world.CreateObject("parent").Transform;
        for (var i = 0; i < 5; i++)
            world.CreateObject($"child {i}", parent);

        var walked = new List<EngineObject>();
        foreach (var child in parent.Children)
        {
            world.Destroy(child.Object);
            walked.Add(child.Object);
        }

        Assert.Equal(5, walked.Count);
        Assert.Empty(parent.Children);
        Assert.All(walked, child => Assert.True(child.IsAlive() && child.Parent == parent.Object));

        world.Step();
        Assert.All(walked, child => Assert.False(child.IsAlive()));
    }

    [Fact]
    public void Last_hooks_run_while_the_whole_tree_still_answers()
    {
        var top = world.CreateObject("top");
        top.AddComponent<Leaving>();
        var below = world.CreateObject("below", top.Transform);
        below.AddComponent<Leaving>();
        var unborn = world.CreateObject("unborn", top.Transform);
        // Switched off before it gets its component, this object is never created in full, so its
        // last hook does not run and its count stays 0.
        unborn.SetActive(false);
        unborn.AddComponent<Leaving>();
        var witness = world.CreateObject("witness");
        below.GetComponent<Leaving>()!.TakesAlong = witness;

        // The second call must change nothing.
        world.Destroy(top);
        world.Destroy(top);
        var left = top.GetComponentsInChildren<Leaving>(withInactive: true);
        world.Step();

        // Both hooks count two living components, their own and the other's. The witness,
        // destroyed only inside a hook, is gone after the same step.
        Assert.Equal([2, 2, 0], left.Select(component => component.AliveWhenDestroyed));
        Assert.False(witness.IsAlive());
    }

    /// <summary>
    /// The second Destroy takes "below" out of its parent's children, so a count from the root
    /// finds one component instead of two.
    /// </summary>
    [Fact]
    public void A_child_that_is_destroyed_after_its_parent_still_finds_it()
    {
        var top = world.CreateObject("top");
        top.AddComponent<Leaving>();
        var below = world.CreateObject("below", top.Transform).AddComponent<Leaving>();

        world.Destroy(top);
        world.Destroy(below.Object);
        world.Step();

        Assert.Equal(1, below.AliveWhenDestroyed);
    }

    /// <summary>
    /// Find must miss the object at once, before any step.
    /// </summary>
    [Fact]
    public void What_is_to_be_destroyed_cannot_be_kept_across_scenes()
    {
        var duplicate = world.CreateObject("duplicate");
        world.Destroy(duplicate);
        duplicate.KeepAcrossScenes();
        Assert.Null(world.Find("duplicate"));
    }

    [Fact]
    public void A_duplicate_that_destroys_itself_when_created_never_starts()
    {
        var duplicate = world.CreateObject("duplicate").AddComponent<Duplicate>();
        world.Step();
        Assert.False(duplicate.HasBegun);
        Assert.False(duplicate.IsAlive());
    }

    private sealed class Leaving : Component
    {
        public int AliveWhenDestroyed { get; private set; }

        public EngineObject? TakesAlong { get; set; }

        protected override void OnDestroyed()
        {
            // Counts from the root, not from its own object, so it shows whether parents and
            // siblings are still alive at this moment.
            AliveWhenDestroyed = Transform.Root.Object.GetComponentsInChildren<Leaving>().Count(component => component.IsAlive());
            World.Destroy(TakesAlong);
        }
    }

    private sealed class Duplicate : Component
    {
        public bool HasBegun { get; private set; }

        /// <summary>
        /// Runs while the component is being added, so the object is already marked when the first
        /// step comes and neither update hook is called.
        /// </summary>
        protected override void OnCreated() => World.Destroy(Object);

        protected override void OnFirstUpdate() => HasBegun = true;

        protected override void OnUpdate() => HasBegun = true;
    }
}
