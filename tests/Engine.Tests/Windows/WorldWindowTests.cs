using System.Runtime.InteropServices;
using Engine.Cameras;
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
    public void Nothing_is_held_any_more_in_a_window_that_was_minimized_meanwhile()
    {
        system.Window!.Input!(InputRecord.MousePressed(new(5, 5)));
        system.Window.Input(InputRecord.FingerDown(1, new(9, 9)));
        RunFrame();
        Assert.Equal((true, 1), (world.Input.Mouse.IsHeld, world.Input.TouchScreen.Touches.Count));

        RunFrame(SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED);
        RunFrame(SDL_EventType.SDL_EVENT_WINDOW_RESTORED);
        RunFrame();
        Assert.Equal((false, 0), (world.Input.Mouse.IsHeld, world.Input.TouchScreen.Touches.Count));
    }

    [Fact]
    public void A_covered_world_has_neither_focus_nor_input()
    {
        var cover = window.Cover(TestWorld.Create(), () => { });
        Press(KeyCode.A);
        Assert.Equal((false, false), (world.HasFocus, world.Input.Keyboard.IsHeld(KeyCode.A)));

        cover.Close();
        RunFrame();
        Press(KeyCode.A);
        Assert.Equal((true, true), (world.HasFocus, world.Input.Keyboard.IsHeld(KeyCode.A)));

        void Press(KeyCode key)
        {
            system.Window!.Input!(InputRecord.KeyPressed(key, source: 1));
            RunFrame();
        }
    }

    [Fact]
    public void After_a_cover_the_wheel_turns_what_lies_under_a_mouse_that_rests()
    {
        var cover = window.Cover(TestWorld.Create(), () => { });
        system.Window!.Input!(InputRecord.MouseMoved(new(5, 5)));
        cover.Close();
        RunFrame();
        system.Window!.Input!(InputRecord.WheelTurned(new(0, 1)));
        RunFrame();

        Assert.Equal((new(5, 5), new(0, 1)), (world.Input.Mouse.Position, world.Input.Mouse.Wheel));
    }

    [Fact]
    public void What_was_covered_is_seen_again()
    {
        Show(world, new(1, 0, 0));
        var other = TestWorld.Create();
        Show(other, new(0, 1, 0));
        var cover = window.Cover(other, () => { });
        RunFrame();
        cover.Close();
        RunFrame();

        byte red;
        SDL3.SDL_ReadSurfacePixel(SDL3.SDL_GetWindowSurface(*SDL3.SDL_GetWindows(null)), 5, 5, &red, null, null, null);
        Assert.Equal(255, red);

        void Show(World shown, Color color)
        {
            shown.CreateObject("Camera").AddComponent<Camera>(camera => camera.ClearColor = color);
            RunFrame();
        }
    }

    [Fact]
    public void The_second_half_of_a_double_click_that_closes_a_cover_is_not_for_what_it_covered()
    {
        var cover = window.Cover(TestWorld.Create(), () => { });
        cover.Close();
        RunFrame();
        Assert.False(IsHeldAfterPress());

        ((SteppedClockSource)world.Clock.Source).Advance(TimeSpan.FromSeconds(1));
        Assert.True(IsHeldAfterPress());

        bool IsHeldAfterPress()
        {
            system.Window!.Input!(InputRecord.MousePressed(new(5, 5)));
            RunFrame();
            system.Window!.Input!(InputRecord.MouseReleased(new(5, 5)));
            return world.Input.Mouse.IsHeld;
        }
    }

    [Fact]
    public void Two_worlds_share_the_width_and_each_gets_what_begins_in_its_part()
    {
        using var alone = new WindowSystem("Test");
        var (first, beside) = (TestWorld.Create(), TestWorld.Create());
        var shared = new WorldWindow(alone, first, new WindowPlan("Shared", new(300, 200)).WithSide(100, default));
        shared.ShowAtSide(_ => beside, () => { });
        while (beside.Screen.Width != 100)
            shared.RunFrame();
        Assert.Equal(300, first.Screen.Width);

        Tell(InputRecord.MousePressed(new(310, 20)));
        Tell(InputRecord.MouseMoved(new(250, 30)));
        Assert.Equal((false, true), (first.Input.Mouse.IsPresent, beside.Input.Mouse.IsHeld));
        Assert.Equal(new(-50, 30), beside.Input.Mouse.Position);

        Tell(InputRecord.MouseReleased(new(250, 30)));
        Tell(InputRecord.MouseMoved(new(251, 30)));
        Assert.Equal((true, false), (first.Input.Mouse.IsPresent, beside.Input.Mouse.IsPresent));

        Tell(InputRecord.FingerDown(7, new(20, 20)));
        Tell(InputRecord.FingerMoved(7, new(350, 20)));
        Tell(InputRecord.KeyPressed(KeyCode.A, source: 1));
        Assert.Equal((1, 0), (first.Input.TouchScreen.Touches.Count, beside.Input.TouchScreen.Touches.Count));
        Assert.Equal((true, false), (first.Input.Keyboard.IsHeld(KeyCode.A), beside.Input.Keyboard.IsHeld(KeyCode.A)));

        void Tell(InputRecord record)
        {
            alone.Window!.Input!(record);
            shared.RunFrame();
        }
    }

    [Fact]
    public void The_cross_closes_what_covers_the_world_before_the_window()
    {
        Pane? cover = null;
        cover = window.Cover(TestWorld.Create(), () => cover!.Close());

        RunFrame(SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED);
        RunFrame();
        RunFrame(SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED);
        Assert.Equal((1, false), (window.Panes.Count, window.IsClosed));

        ((SteppedClockSource)world.Clock.Source).Advance(TimeSpan.FromSeconds(1));
        RunFrame(SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED);
        Assert.True(window.IsClosed);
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
        Assert.Null(system.Window);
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

        new WindowLoop(system, window).Run();

        Assert.Equal(["focus False", "frame", "frame", "frame", "let go", "quit", "destroyed"], witness.Seen.SkipWhile(static seen => seen == "frame"));
        GC.KeepAlive(drag);
    }

    [Theory]
    [InlineData(512, 768, 512, 768)]
    [InlineData(1200, 600, 1008, 600)]
    public void After_a_change_of_screens_only_a_window_that_reaches_beyond_its_own_is_fitted(int width, int height, int fittedWidth, int fittedHeight)
    {
        ChangeScreens(width, height);
        RunFramesForDesktop();
        Assert.Equal((fittedWidth, fittedHeight), (system.Window!.Width, system.Window.Height));
    }

    [Fact]
    public void A_minimized_window_is_fitted_once_it_is_back()
    {
        RunFrame(SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED);
        ChangeScreens(1200, 600);
        RunFramesForDesktop();
        Assert.Equal(1200, system.Window!.Width);

        RunFrame(SDL_EventType.SDL_EVENT_WINDOW_RESTORED);
        RunFramesForDesktop();
        Assert.Equal(1008, system.Window.Width);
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
            happened.type = (uint)SDL_EventType.SDL_EVENT_FINGER_DOWN;
            (happened.tfinger.x, happened.tfinger.y) = (1, 1);
        });
        Assert.Equal(new(319, 0), world.Input.TouchScreen.Touches[0].Position);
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

    /// <summary>Runs a frame in which something happens to the window.</summary>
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

    /// <summary>The window's own one has 1024 × 768 pixels.</summary>
    private void ChangeScreens(int windowWidth, int windowHeight)
    {
        SDL3.SDL_SetWindowSize(*SDL3.SDL_GetWindows(null), windowWidth, windowHeight);
        RunFrame(SDL_EventType.SDL_EVENT_DISPLAY_ADDED);
        Assert.Equal((windowWidth, windowHeight), (system.Window!.Width, system.Window.Height));
    }

    /// <summary>The desktop has a second to lay its windows anew.</summary>
    private void RunFramesForDesktop()
    {
        for (var end = SDL3.SDL_GetTicksNS() + 1_000_000_000; SDL3.SDL_GetTicksNS() < end; Thread.Sleep(10))
            RunFrame();
        RunFrame();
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
