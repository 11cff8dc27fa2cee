/*
 * Checks the order in which a world calls the hooks of its components, while a scene is built and
 * while the world steps. Objects made through Add carry a Listener, which writes the object's name
 * and the hook into the shared list that the tests compare. The Starting, Updating and Stopping
 * delegates let a test act from inside a running hook. xUnit makes a new instance for each test,
 * so each begins with its own world and an empty list.
 */
using Engine.Objects;

namespace Engine.Tests.Objects;

public sealed class HookOrderTests
{
    private readonly World world = TestWorld.Create();
    private readonly List<string> heard = [];

    [Fact]
    public void A_scene_stands_whole_before_its_first_hook()
    {
        world.Scenes.Register("Room", _ =>
        {
            var table = Add("table", null);
            Add("cup", table.Transform);
            Add("lamp", null);
        });

        world.Scenes.LoadAdditive("Room");
        // "sees 3" in the very first entry shows that all three objects stood before any hook ran.
        // Enabling begins only after the last creation, and a child follows its parent before the
        // next root.
        Assert.Equal(["table created, sees 3", "cup created, sees 3", "lamp created, sees 3", "table enabled", "cup enabled", "lamp enabled"], heard);

        heard.Clear();
        world.Step();
        Assert.Equal(["table first", "cup first", "lamp first", "table update", "cup update", "lamp update", "table late", "cup late", "lamp late"], heard);
    }

    [Fact]
    public void An_object_made_during_an_update_gets_its_first_update_before_any_other()
    {
        var table = Add("table", null);
        table.GetComponent<Listener>()!.Updating = () => Add("cup", null);
        world.Step();
        Assert.DoesNotContain("cup late", heard);

        table.GetComponent<Listener>()!.Updating = null;
        world.Step();
        // Leaving out texts with "ed" drops "created" and "enabled". The list spans both steps, so
        // it also shows that nothing came twice.
        Assert.Equal(["cup first", "cup update", "cup late"], heard.Where(text => text.StartsWith("cup") && !text.Contains("ed")));
    }

    [Fact]
    public void An_inactive_object_is_created_at_its_first_activation()
    {
        var box = world.CreateObject("box");
        box.SetActive(false);
        Add("cup", box.Transform);
        Assert.Empty(heard);

        box.SetActive(true);
        box.SetActive(false);
        box.SetActive(true);
        // "created" comes once, at the first activation; the second one brings only "enabled".
        Assert.Equal(["cup created, sees 1", "cup enabled", "cup disabled", "cup enabled"], heard);
    }

    [Fact]
    public void What_others_switch_off_and_on_again_before_its_first_update_still_gets_it_once()
    {
        var (one, two, three) = (Add("one", null), Add("two", null), Add("three", null));
        // The hooks run in the order one, two, three: two is switched off before its turn and on
        // again after it, yet must get its first update within the same step.
        one.GetComponent<Listener>()!.Starting = () => two.SetActive(false);
        three.GetComponent<Listener>()!.Starting = () => two.SetActive(true);
        world.Step();
        Assert.Single(heard, "two first");
        Assert.Contains("two update", heard);
    }

    [Fact]
    public void Updates_follow_a_changed_hierarchy()
    {
        Add("one", null);
        var two = Add("two", null);
        world.Step();
        heard.Clear();

        two.Transform.SetAsFirstSibling();
        world.Step();
        Assert.Equal(["two update", "one update", "two late", "one late"], heard);
    }

    [Fact]
    public void A_failing_hook_ends_only_its_own_call()
    {
        Add("one", null).GetComponent<Listener>()!.Updating = () => throw new InvalidOperationException("broken");
        Add("two", null);
        world.Step();

        Assert.Contains("two update", heard);
        // The exception does not leave Step; it is collected as exactly one error.
        Assert.Contains("broken", Assert.Single(world.TakeErrors()).Text);
    }

    [Fact]
    public void What_a_hook_wakes_again_stays_awake()
    {
        var table = Add("table", null);
        Add("cup", table.Transform);
        // This runs inside OnDisabled, while the SetActive(false) below is still under way. The
        // inner call must win for the child as well.
        table.GetComponent<Listener>()!.Stopping = () => table.SetActive(true);
        table.SetActive(false);

        heard.Clear();
        world.Step();
        Assert.Contains("cup update", heard);
    }

    private EngineObject Add(string name, Transform? parent)
    {
        var made = world.CreateObject(name, parent);
        // The callback has to run before OnCreated, or the "created" entry would land in the
        // Listener's own list instead of the shared one.
        made.AddComponent<Listener>(listener => listener.Heard = heard);
        return made;
    }

    private sealed class Listener : Component
    {
        public List<string> Heard { get; set; } = [];

        public Action? Starting { get; set; }

        public Action? Updating { get; set; }

        public Action? Stopping { get; set; }

        protected override void OnCreated() => Hear($"created, sees {World.FindComponents<Listener>().Count}");

        protected override void OnEnabled() => Hear("enabled");

        protected override void OnFirstUpdate()
        {
            Hear("first");
            Starting?.Invoke();
        }

        protected override void OnUpdate()
        {
            Hear("update");
            Updating?.Invoke();
        }

        protected override void OnLateUpdate() => Hear("late");

        protected override void OnDisabled()
        {
            Hear("disabled");
            Stopping?.Invoke();
        }

        private void Hear(string what) => Heard.Add($"{Object.Name} {what}");
    }
}
