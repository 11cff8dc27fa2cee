using System.Numerics;
using Desktop.Workbench;
using Engine.Drawing;
using Engine.Objects;
using Engine.Platform;
using Tests;
using Tool.Samples;

namespace Desktop.Tests;

[Collection("There is one app at a time")]
public sealed class ResizeTests
{
    [Theory]
    [InlineData(false, 800, 500)]
    [InlineData(false, 2400, 700)]
    [InlineData(true, 800, 500)]
    public void A_resized_screen_looks_and_works_like_one_that_began_in_that_size(bool isWorkbench, int width, int height)
    {
        Action<World> open = isWorkbench ? WorkbenchScene.Build : SampleScreen.Open;
        var begun = AfterADragToTheEdge(world =>
        {
            world.Screen = new Screen(width, height, 96);
            open(world);
        });

        Assert.Equal(0, Likeness.Difference(begun, AfterADragToTheEdge(open)));

        // A block held at the edge moves the canvas on.
        PixelTexture AfterADragToTheEdge(Action<World> build)
        {
            using var app = new DesktopWorld(build);
            app.Resize(width, height);
            app.World.Step(2);
            var block = new Vector2(width / 2f, height / 2f) + (new Vector2(90, -200) * height / DesktopWorld.Height);
            app.Hold(block, block with { X = width - 2 });
            app.World.StepSeconds(0.3f);
            return app.Picture;
        }
    }
}
