using System.Runtime.InteropServices;
using Engine.Clocks;
using Engine.Drawing;
using Engine.Input;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Building;
using Engine.Windows;
using SDL;

namespace Engine.Tests.Windows;

/// <summary>The real window, on a desktop without a screen; the tests report in the user's place.</summary>
[Collection("SDL serves one thread at a time")]
public sealed unsafe class WorldWindowTests : IDisposable
{
    private delegate void Report(ref SDL_Event happened);

    private delegate void Callback(nint data);

    private readonly WindowSystem system;
    private readonly World world = TestWorld.Create();
    private readonly WorldWindow window;
    private readonly Witness witness;

    public WorldWindowTests()
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, "dummy"u8);
        system = new WindowSystem("Test");
        window = new WorldWindow(system, world, new WindowPlan("Test", new(320, 200)));
        witness = world.CreateObject("Witness").AddComponent<Witness>();
        RunFrame(SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED);
        witness.Seen.Clear();
    }

    public void Dispose() => system.Dispose();

    [Fact]
    public void Minimizing_takes_the_focus_then_pauses_and_coming_back_undoes_it_in_reverse()
    {
        RunFrame(SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED);
        RunFrame();
        Assert.Equal(["focus False", "paused True"], witness.Seen);

        world.RunsWhilePaused = true;
        RunFrame();
        Assert.Equal("frame", witness.Seen[^1]);

        witness.Seen.Clear();
        RunFrame(SDL_EventType.SDL_EVENT_WINDOW_RESTORED);
        Assert.Equal(["paused False", "focus True", "frame"], witness.Seen);
    }

    [Fact]
    public void Going_to_another_of_the_windows_keeps_the_focus()
    {
        RunFrame(SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST);
        using var other = system.Open(new WindowPlan("Other", new(100, 100)));
        for (var frame = 0; frame < 20; frame++)
            RunFrame();
        RunFrame(SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED);
        Assert.True(other.HasFocus);
        for (var frame = 0; frame < 40; frame++)
            RunFrame();
        Assert.DoesNotContain("focus False", witness.Seen);

        RunFrame(SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST);
        for (var frame = 0; frame < 40; frame++)
            RunFrame();
        Assert.Contains("focus False", witness.Seen);
    }

    [Fact]
    public void Under_another_window_it_has_neither_focus_nor_input()
    {
        var above = new WorldWindow(system, TestWorld.Create(), new WindowPlan("Above", new(100, 100)), over: window);
        system.Windows[0].Input!(InputRecord.KeyPressed(KeyCode.A, source: 1));
        RunFrame(SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED);
        Assert.Equal((false, false), (world.HasFocus, world.Input.Keyboard.IsHeld(KeyCode.A)));

        above.Close();
        above.RunFrame();
        system.Windows[0].Input!(InputRecord.KeyPressed(KeyCode.A, source: 1));
        RunFrame();
        Assert.Equal((true, true), (world.HasFocus, world.Input.Keyboard.IsHeld(KeyCode.A)));
    }

    [Fact]
    public void The_second_half_of_a_double_click_that_closes_the_window_above_is_not_for_it()
    {
        var above = new WorldWindow(system, TestWorld.Create(), new WindowPlan("Above", new(100, 100)), over: window);
        above.Close();
        above.RunFrame();
        Assert.False(IsHeldAfterPress());

        ((SteppedClockSource)world.Clock.Source).Advance(TimeSpan.FromSeconds(1));
        Assert.True(IsHeldAfterPress());

        bool IsHeldAfterPress()
        {
            system.Windows[0].Input!(InputRecord.MousePressed(new(5, 5)));
            RunFrame();
            return world.Input.Mouse.IsHeld;
        }
    }

    [Fact]
    public void One_that_fills_the_screen_gives_its_side_to_another_while_that_is_needed_there_and_its_user_leaves_it_there()
    {
        const int whole = 1024, rest = 799;
        var isNeeded = false;
        var filling = new WorldWindow(system, TestWorld.Create(), new WindowPlan("Filling", new(whole, 768)) { Place = new(0, 0) });
        var other = new WorldWindow(system, TestWorld.Create(), new WindowPlan("Other", new(100, 100)) { Place = new(10, 10) });
        other.KeepInSight(filling, () => isNeeded);
        (string Change, Action Make, int Width)[] changes =
        [
            ("opened", () => { }, whole),
            ("needed", () => isNeeded = true, rest),
            ("no longer", () => isNeeded = false, whole),
            ("needed again", () => isNeeded = true, rest),
            ("minimised", () => Tell(SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED), whole),
            ("brought back", () => Tell(SDL_EventType.SDL_EVENT_WINDOW_RESTORED), rest),
            ("made wider", () => Put(700, 324), 700),
            ("put elsewhere", () => Put(300, 324), whole),
            ("not needed there", () => isNeeded = false, whole),
            ("needed there", () => isNeeded = true, whole),
            ("put back", () => Put(700, 324), 700),
            ("closed", other.Close, whole),
        ];

        Assert.Equal(changes.Select(static step => (step.Change, step.Width)), changes.Select(step => (step.Change, FindWidth(step.Make))));

        static void Put(int left, int width)
        {
            var window = *SDL3.SDL_GetWindows(null);
            SDL3.SDL_SetWindowSize(window, width, 768);
            SDL3.SDL_SetWindowPosition(window, left, 0);
        }

        int FindWidth(Action change)
        {
            change();
            system.ReadEvents();
            for (var frame = 0; frame < 3; frame++)
            {
                other.RunFrame();
                filling.RunFrame();
                ((SteppedClockSource)other.World.Clock.Source).Advance(TimeSpan.FromSeconds(0.5));
            }

            return (int)filling.World.Screen.Width;
        }
    }

    [Fact]
    public void Closing_waits_for_work_under_way_but_not_forever()
    {
        world.IsBusy = () => true;

        RunFrame(SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED);
        Assert.Equal(["focus False", "frame"], witness.Seen);

        ((SteppedClockSource)world.Clock.Source).Advance(TimeSpan.FromSeconds(5));
        RunFrame();
        Assert.Equal(["focus False", "frame", "quit", "destroyed"], witness.Seen);
        Assert.True(window.IsClosed);
        Assert.Empty(system.Windows);
    }

    /// <summary>Windows reads the events of a drag itself, within the program's own reading.</summary>
    [Fact]
    public void While_the_user_drags_it_frames_go_on_but_it_closes_only_afterwards()
    {
        Callback drag = _ =>
        {
            Tell(SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED);
            for (var i = 0; i < 3; i++)
                Tell(static (ref SDL_Event happened) => (happened.type, happened.window.data1) = ((uint)SDL_EventType.SDL_EVENT_WINDOW_EXPOSED, 1));
            witness.Seen.Add("let go");
        };
        Task.Run(() => SDL3.SDL_RunOnMainThread((delegate* unmanaged[Cdecl]<nint, void>)Marshal.GetFunctionPointerForDelegate(drag), 0, wait_complete: false));

        var loop = new WindowLoop(system);
        loop.Add(window);
        loop.Run();

        Assert.Equal(["focus False", "frame", "frame", "frame", "let go", "quit", "destroyed"], witness.Seen.SkipWhile(static seen => seen == "frame"));
        GC.KeepAlive(drag);
    }

    [Fact]
    public void Points_count_from_the_lower_left_and_keys_by_what_they_type()
    {
        RunFrame((ref SDL_Event happened) =>
        {
            happened.type = (uint)SDL_EventType.SDL_EVENT_MOUSE_MOTION;
            (happened.motion.x, happened.motion.y) = (10, 199);
        });
        RunFrame((ref SDL_Event happened) =>
        {
            happened.type = (uint)SDL_EventType.SDL_EVENT_KEY_DOWN;
            (happened.key.scancode, happened.key.key, happened.key.mod) = (SDL_Scancode.SDL_SCANCODE_A, SDL_Keycode.SDLK_A, SDL_Keymod.SDL_KMOD_LSHIFT);
        });

        Assert.Equal(new(10, 0), world.Input.Mouse.Position);
        Assert.True(world.Input.Keyboard.WentDown(KeyCode.A));
    }

    [Fact]
    public void Input_a_message_and_a_new_picture_each_wake_the_world_for_a_while()
    {
        Action[] causes =
        [
            () => world.Input.Push(InputRecord.MouseMoved(new(5, 5))),
            () => world.Messages.Send("Nobody", "Listen", ""),
            () => world.CreateObject("Canvas").AddComponent<Canvas>().Area("Red", new Color(1, 0, 0)),
        ];
        foreach (var cause in causes)
        {
            ((SteppedClockSource)world.Clock.Source).Advance(TimeSpan.FromSeconds(3));
            RunFrame();
            Assert.False(world.IsAwake);

            cause();
            RunFrame();
            Assert.True(world.IsAwake);
        }
    }

    /// <summary>Runs a frame in which something happens to the window that was opened last.</summary>
    private void RunFrame(SDL_EventType type)
    {
        Tell(type);
        RunFrame();
    }

    private void RunFrame(Report? report = null)
    {
        if (report != null)
            Tell(report);
        system.ReadEvents();
        window.RunFrame();
    }

    private static void Tell(SDL_EventType type) => Tell((ref SDL_Event happened) => happened.type = (uint)type);

    private static void Tell(Report report)
    {
        SDL_Event happened = default;
        happened.window.windowID = SDL3.SDL_GetWindowID(*SDL3.SDL_GetWindows(null));
        report(ref happened);
        SDL3.SDL_PushEvent(&happened);
    }

    private sealed class Witness : Component
    {
        public List<string> Seen { get; } = [];

        protected override void OnUpdate() => Seen.Add("frame");

        protected override void OnAppFocus(bool hasFocus) => Seen.Add($"focus {hasFocus}");

        protected override void OnAppPaused(bool isPaused) => Seen.Add($"paused {isPaused}");

        protected override void OnAppQuit() => Seen.Add("quit");

        protected override void OnDestroyed() => Seen.Add("destroyed");
    }
}
