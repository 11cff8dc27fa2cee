using System.Numerics;
using Tests;

namespace Desktop.Tests;

public sealed class RealWindowTests
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    /// <summary>Clicks, drags and types in the real window, and expects the picture that a world without one shows after the same.</summary>
    [Fact]
    public void The_window_shows_what_mouse_and_keys_do()
    {
        Assert.SkipWhen(VirtualScreen.MissingTool is not null, $"The window can't be operated here: {VirtualScreen.MissingTool} is missing. Debian has it in the packages xvfb, xdotool and imagemagick.");
        using var workbench = new WorkbenchWorld();
        using var screen = new VirtualScreen(WorkbenchWorld.Width, WorkbenchWorld.Height);
        AssertSame(workbench, screen);

        var (button, field, block, elsewhere) = (new Vector2(120, 94), new Vector2(160, 318), new Vector2(155, 680), new Vector2(255, 620));
        workbench.Click(button);
        screen.Click(button);
        workbench.Click(field);
        screen.Click(field);
        workbench.Type("robo 7");
        screen.Type("robo 7");
        workbench.Drag(block, elsewhere);
        screen.Drag(block, elsewhere);
        AssertSame(workbench, screen);
    }

    private static void AssertSame(WorkbenchWorld workbench, VirtualScreen screen)
    {
        var expected = workbench.Picture;
        var start = DateTime.UtcNow;
        var difference = 1f;
        while (difference > 0 && DateTime.UtcNow - start < Patience)
            difference = Likeness.Difference(expected, screen.Picture);
        Assert.True(difference == 0, $"{difference:P3} of the window differ from what a world without a window shows.");
    }
}
