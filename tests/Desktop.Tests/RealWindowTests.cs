/*
 * Runs the real program on a virtual screen next to a twin, the same app in a simulated world, and
 * gives both the same input. After each step AssertSame captures the twin once and then takes
 * pictures of the real window until one matches or patience runs out. The twin also tells where
 * things are, as the real window can only be clicked at coordinates. These count from the top in
 * the window and from the bottom in the world, and Flipped converts between them. Without the
 * tools for a virtual screen the tests are skipped.
 */
using System.Numerics;
using Desktop.Developers;
using Engine.Input;
using Engine.Objects;
using Engine.Platform;
using Engine.Ui;
using StandIns;
using StandIns.Services;
using Tests;

namespace Desktop.Tests;

/// <summary>Operates the real window, and expects the picture that a world without one shows after the same.</summary>
[Collection("There is one app at a time")]
public sealed class RealWindowTests
{
    /// <summary>The share of the window that the developers' frame counter takes; a block takes twice as much.</summary>
    private const float CounterLeeway = 0.004f;

    /// <summary>A few pixels at the edges of what has moved.</summary>
    private const float RoundingLeeway = 0.00002f;

    /// <summary>The models fidget by chance.</summary>
    private const float LobbyLeeway = 0.15f;

    [Fact]
    public void The_app_boots_to_its_lobby_without_an_error()
    {
        SkipWithoutTools();
        using var screen = new VirtualScreen();
        AssertShowsLobby(screen);

        // Signal gives null for a program that goes on, so this fails for one that ignores the
        // signal as well as for one that ends with an error.
        Assert.Equal(0, screen.Signal("TERM"));
        Assert.Empty(screen.Complaints);
    }

    [Fact]
    public void So_does_the_program_for_Windows()
    {
        SkipWithoutTools();
        Assert.SkipUnless(VirtualScreen.HasWine, "The program for Windows can't be tried here: wine is missing. Debian has it in the packages wine and wine64.");
        using var screen = VirtualScreen.UnderWine(WindowsProgram.Publish());
        AssertShowsLobby(screen);

        // Taken before the logout, so a file that was last written during the start doesn't count.
        var since = DateTime.UtcNow;
        Assert.Equal(0, screen.LogOut());
        Assert.True(screen.HasWritten("preferences.json", since));
        Assert.Empty(screen.Complaints);
    }

    [Fact]
    public void Blocks_follow_the_mouse_the_wheel_zooms_and_the_end_of_the_screen_loses_nothing()
    {
        SkipWithoutTools();
        using var screen = new VirtualScreen("--dev", "--levels");
        using var twin = new HeadlessApp(new PlatformIdentity { Screen = new Screen(1280, 800, 96), IsDebugBuild = true }, toLevelSelect: true);
        var world = twin.World;
        twin.ToLobby();
        // Each name is looked up in the twin, so the real window must have come to the same screen
        // before it is clicked. The comparison at the head of the loop waits for that.
        foreach (var name in (string[])["Models/Cat", "Theme 210/Head", "Activity 211"])
        {
            AssertSame(world, screen, CounterLeeway);
            // The point is asked for before the twin is tapped, because the tap may take the thing
            // away.
            screen.Click(Flipped(world.PointOn(name)));
            world.Tap(name);
        }

        AssertSame(world, screen, CounterLeeway);
        // Both points count from the top, as the window takes them; the twin gets them flipped.
        var (palette, canvas) = (new Vector2(200, 732), new Vector2(800, 300));
        var before = DateTime.UtcNow;
        // The window's drag also moves to its start before it presses, so the twin gets that move
        // too.
        world.MoveMouse(Flipped(palette));
        world.Drag(Flipped(palette), Flipped(canvas));
        screen.Drag(palette, canvas);
        AssertSame(world, screen, CounterLeeway);

        world.TurnWheel(1);
        screen.TurnWheel();
        AssertSame(world, screen, CounterLeeway);

        // The screen is taken away from under the program, which must still end by itself with
        // code 0 and have saved the program since the drag began.
        Assert.Equal(0, screen.End());
        Assert.True(screen.HasWritten("program.json", since: before));
    }

    [Fact]
    public void The_window_can_be_resized_but_not_below_its_least_size()
    {
        SkipWithoutTools();
        using var app = ServicesTwin();
        using var screen = new VirtualScreen("--dev", "--services");
        AssertSame(app.World, screen, RoundingLeeway);

        app.Resize(1400, 600);
        screen.Resize(1400, 600);
        AssertSame(app.World, screen, RoundingLeeway);

        app.Resize(800, 500);
        // Asks for less than the window allows. It should stop at 800 by 500, the size that the
        // twin was given directly.
        screen.Resize(300, 200);
        AssertSame(app.World, screen, RoundingLeeway);
    }

    [Fact]
    public void Texts_can_be_typed()
    {
        SkipWithoutTools();
        using var app = ServicesTwin();
        using var screen = new VirtualScreen("--dev", "--services");
        AssertSame(app.World, screen);

        var field = Flipped(app.World.PointOn("Windows/Name"));
        app.Click(field);
        screen.Click(field);
        AssertSame(app.World, screen);

        app.World.Type("robo 7");
        screen.Type("robo 7");
        AssertSame(app.World, screen);
    }

    /// <summary>
    /// Opens the services' scene in a world of its own, with simulated services that keep their
    /// data in that world's cache folder. The caller disposes of the result.
    /// </summary>
    private static DesktopWorld ServicesTwin()
    {
        var app = new DesktopWorld();
        ContentRoot.Start(app.World);
        ServicesScene.Open(app.World, new SimulatedServices(app.World, Path.Combine(app.World.Folders.TemporaryCache, "services"), new Phone()).Server);
        app.World.StepSeconds(3);
        return app;
    }

    /// <summary>
    /// With a height of 800, a Y of 732 becomes 67. On whole numbers it is its own inverse, so it
    /// serves in both directions.
    /// </summary>
    private static Vector2 Flipped(Vector2 point) => Vector2.Round(point with { Y = DesktopWorld.Height - 1 - point.Y });

    private static void SkipWithoutTools() =>
        Assert.SkipWhen(VirtualScreen.MissingTool is not null, $"The window can't be operated here: {VirtualScreen.MissingTool} is missing. Debian has it in the packages xvfb, xdotool and imagemagick.");

    private static void AssertShowsLobby(VirtualScreen screen)
    {
        using var twin = new HeadlessApp();
        twin.ToLobby();

        // At the first start the view wanders through the lobby before it rests.
        twin.World.StepSeconds(10);
        AssertSame(twin.World, screen, LobbyLeeway);
    }

    private static void AssertSame(World world, VirtualScreen screen, float leeway = 0)
    {
        // Lets the twin come to rest. Its picture is then fixed, while the window runs on in real
        // time and has to arrive at the same state.
        world.StepSeconds(1);
        var expected = world.Display.Capture();

        // The services' screen lists requests as they arrive, from several threads.
        var requests = world.FindComponents<Label>().Find(label => label.Object.Path.EndsWith("Requests/Room/Lines", StringComparison.Ordinal))?.RectTransform;
        var start = DateTime.UtcNow;
        // Starts above any leeway in use, so that at least one picture is taken.
        var difference = 1f;
        while (difference > leeway && DateTime.UtcNow - start < VirtualScreen.Patience)
            difference = Likeness.Difference(expected, screen.Picture, mayDiffer: point => requests?.ContainsScreenPoint(point, null) == true);
        Assert.True(difference <= leeway, $"{difference:P3} of the window differ from what a world without a window shows.");
    }
}
