using System.Numerics;
using Desktop.Workbench;
using Engine.Input;
using Tests;
using Tool.Samples;

namespace Desktop.Tests;

/// <summary>Operates the real window, and expects the picture that a world without one shows after the same.</summary>
[Collection("There is one app at a time")]
public sealed class RealWindowTests
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    [Fact]
    public void Blocks_follow_the_mouse_and_the_wheel_zooms()
    {
        SkipWithoutTools();
        using var app = new DesktopWorld(SampleScreen.Open);
        using var screen = new VirtualScreen();
        AssertSame(app, screen);

        var (next, motor, end) = (new Vector2(288, 40), new Vector2(730, 200), new Vector2(700, 500));
        app.Drag(motor, end);
        screen.Drag(motor, end);
        AssertSame(app, screen);

        app.World.TurnWheel(1);
        screen.TurnWheel();
        AssertSame(app, screen);

        app.Click(next);
        screen.Click(next);
        AssertSame(app, screen);
    }

    [Fact]
    public void The_window_can_be_resized_but_not_below_its_least_size()
    {
        SkipWithoutTools();
        using var app = new DesktopWorld(SampleScreen.Open);
        using var screen = new VirtualScreen();
        AssertSame(app, screen);

        app.Resize(1400, 600);
        screen.Resize(1400, 600);
        AssertSame(app, screen);

        app.Resize(800, 500);
        screen.Resize(300, 200);
        AssertSame(app, screen);
    }

    [Fact]
    public void Texts_can_be_typed()
    {
        SkipWithoutTools();
        using var workbench = new DesktopWorld(WorkbenchScene.Build);
        using var screen = new VirtualScreen("--workbench");
        AssertSame(workbench, screen);

        var (button, field) = (new Vector2(120, 94), new Vector2(160, 318));
        workbench.Click(button);
        screen.Click(button);
        workbench.Click(field);
        screen.Click(field);
        AssertSame(workbench, screen);

        workbench.World.Type("robo 7");
        screen.Type("robo 7");
        AssertSame(workbench, screen);
    }

    [Fact]
    public void A_logout_closes_the_project_before_the_program_ends()
    {
        SkipWithoutTools();
        using var app = new DesktopWorld(SampleScreen.Open);
        using var screen = new VirtualScreen();
        AssertSame(app, screen);
        Assert.False(screen.HasWritten("thumbnail.png"));

        Assert.Equal(0, screen.Signal("TERM"));
        Assert.True(screen.HasWritten("thumbnail.png"));
    }

    private static void SkipWithoutTools() =>
        Assert.SkipWhen(VirtualScreen.MissingTool is not null, $"The window can't be operated here: {VirtualScreen.MissingTool} is missing. Debian has it in the packages xvfb, xdotool and imagemagick.");

    private static void AssertSame(DesktopWorld app, VirtualScreen screen)
    {
        app.World.StepSeconds(1);
        var expected = app.Picture;
        var start = DateTime.UtcNow;
        var difference = 1f;
        while (difference > 0 && DateTime.UtcNow - start < Patience)
            difference = Likeness.Difference(expected, screen.Picture);
        Assert.True(difference == 0, $"{difference:P3} of the window differ from what a world without a window shows.");
    }
}
