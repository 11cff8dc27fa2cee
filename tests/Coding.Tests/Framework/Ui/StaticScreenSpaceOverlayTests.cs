/*
 * Strikes keys in a simulated world and reads pixels of the captured display to tell whether the
 * overlay's area is drawn.
 */
using Engine.Drawing;
using Engine.Input;
using Engine.Objects;
using Engine.Platform;
using Modules.Common.Ui;

namespace Coding.Tests.Framework.Ui;

public sealed class StaticScreenSpaceOverlayTests : AppTest
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Keys_show_an_area_to_developers_only(bool isDebugBuild)
    {
        World.Platform = World.Platform with { IsDebugBuild = isDebugBuild, Screen = new Screen(100, 100, 160) };
        var watcher = World.CreateObject("Watcher");
        var overlay = World.CreateObject("Overlay").AddComponent<StaticScreenSpaceOverlay>();
        overlay.ShowOverlay(watcher, KeyCode.P, new Color(1, 0, 0), new(0, 80, 100, 20));
        World.Strike(KeyCode.P);
        Assert.Equal(Color.Black, ColorAt(50, 90));

        // The area takes both Control and a debug build; P alone has just left the screen black.
        World.Strike(KeyCode.P, KeyCode.LeftControl);
        Assert.Equal(isDebugBuild ? new Color(1, 0, 0) : Color.Black, ColorAt(50, 90));
        // The area spans y from 80 to 100, so y 70 lies outside it in either build.
        Assert.Equal(Color.Black, ColorAt(50, 70));

        // The area is tied to the watcher and goes with it, though the overlay itself lives on.
        World.Destroy(watcher);
        World.Step(2);
        Assert.Equal(Color.Black, ColorAt(50, 90));
    }

    private Color ColorAt(int x, int y) => World.Display.Capture()[x, y];
}
