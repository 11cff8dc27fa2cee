/*
 * Checks loading a scene in place of all others and loading one in the background that fails.
 * Counting notes how many scenes were listed when its OnCreated ran, which shows whether the old
 * scene had already left by then.
 */
using Engine.Objects;

namespace Engine.Tests.Scenes;

public sealed class SceneListTests
{
    private readonly World world = TestWorld.Create();

    [Fact]
    public void A_scene_that_is_loaded_alone_is_the_only_one()
    {
        world.Scenes.Register("Room", _ => world.CreateObject("table").AddComponent<Counting>());
        var before = world.CreateObject("before");

        // The second round replaces the room with a new copy of itself, where old and new are most
        // easily mixed up.
        for (var i = 0; i < 2; i++)
        {
            var room = world.Scenes.LoadSingle("Room");
            world.Step();
            Assert.Equal([room], world.Scenes.Loaded);
            Assert.Equal((room, 1), (world.Scenes.Active, world.FindComponent<Counting>()!.ScenesWhenCreated));
        }

        // Objects made outside any scene go too.
        Assert.False(before.IsAlive());
    }

    [Fact]
    public void A_scene_that_fails_in_the_background_lets_the_world_and_whoever_waits_go_on()
    {
        world.Scenes.Register("Ruin", _ =>
        {
            world.CreateObject("half a wall");
            throw new InvalidOperationException("broken");
        });

        var load = world.Scenes.LoadInBackground("Ruin");
        world.Step(3);
        // A failed load still counts as done, or whoever waits for it would wait forever.
        Assert.Equal((true, false), (load.IsDone, world.Scenes.IsLoaded("Ruin")));
        Assert.Null(world.Find("half a wall"));
        Assert.Contains("broken", Assert.Single(world.TakeErrors()).Text);
    }

    private sealed class Counting : Component
    {
        public int ScenesWhenCreated { get; private set; }

        protected override void OnCreated() => ScenesWhenCreated = World.Scenes.Loaded.Count;
    }
}
