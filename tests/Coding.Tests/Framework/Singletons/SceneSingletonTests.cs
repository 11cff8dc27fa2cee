/*
 * Checks the life of a scene singleton, which is found on demand, initialised once and replaced
 * when its scene is loaded again, and of disposables that clean up at the end of a frame. Changer
 * counts its initialisations, and Early asks for it while the scene is still being built.
 */
using Engine.Objects;
using Modules.Common.Singletons;

namespace Coding.Tests.Framework.Singletons;

public sealed class SceneSingletonTests : AppTest
{
    [Fact]
    public void It_is_found_before_its_creation_and_initialised_once()
    {
        Assert.False(Changer.Instance.IsAlive());

        // Early comes first and uses the instance in its own OnCreated, so Changer must be found
        // and initialised before its turn, and not a second time when that comes.
        World.Build(() =>
        {
            World.CreateObject("Early").AddComponent<Early>();
            World.CreateObject("Changer").AddComponent<Changer>();
        });

        Assert.Equal(1, Changer.Instance.Inits);
    }

    [Fact]
    public void A_second_one_destroys_itself()
    {
        var first = World.CreateObject("First").AddComponent<Changer>();
        var second = World.CreateObject("Second").AddComponent<Changer>();
        // The surplus one is gone after a frame, and its Init has never run.
        World.Step();

        Assert.False(second.IsAlive());
        Assert.Equal(0, second.Inits);
        Assert.Same(first, Changer.Instance);
    }

    [Fact]
    public void A_reloaded_scene_brings_its_successor()
    {
        World.Scenes.Register("Room", _ => World.CreateObject("Changer").AddComponent<Changer>());
        World.Scenes.LoadSingle("Room");
        // The first instance is held here so that the test can see it die when the same scene
        // replaces itself.
        var first = Changer.Instance;

        World.Scenes.LoadSingle("Room");
        World.Step();

        Assert.False(first.IsAlive());
        Assert.True(Changer.Instance.IsAlive());
        Assert.Equal(1, Changer.Instance.Inits);
    }

    [Fact]
    public void Cleaning_up_among_engine_objects_waits_for_the_end_of_the_frame()
    {
        var dots = new Dots();
        dots.Dispose();
        // Dispose only creates an engine object of this name to carry the work; the cleanup has
        // not run yet.
        Assert.NotNull(World.Find("Dispose"));
        Assert.Equal(0, dots.Disposed);

        World.Step(2);
        // After the frames the cleanup has run exactly once and its helper object has been
        // removed.
        Assert.Equal(1, dots.Disposed);
        Assert.Null(World.Find("Dispose"));
    }

    private sealed class Changer : SceneSingleton<Changer>
    {
        public int Inits { get; private set; }

        protected override void Init() => Inits++;
    }

    private sealed class Early : Component
    {
        protected override void OnCreated() => Assert.Equal(1, Changer.Instance.Inits);
    }

    private sealed class Dots : EngineDisposable
    {
        public int Disposed { get; private set; }

        protected override void EngineDispose() => Disposed++;
    }
}
