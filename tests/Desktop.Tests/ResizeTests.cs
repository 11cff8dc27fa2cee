/*
 * Checks that a canvas resized after opening gives the same picture as one that had the size from
 * the start. Both go through the same local function, which opens a sample, resizes, and holds a
 * block at the right edge.
 */
using System.Numerics;
using Engine.Drawing;
using Tests;

namespace Desktop.Tests;

[Collection("There is one app at a time")]
public sealed class ResizeTests
{
    [Theory]
    [InlineData(800, 500)]
    [InlineData(2400, 700)]
    public void A_resized_canvas_looks_and_works_like_one_that_began_in_that_size(int width, int height)
    {
        // Begins in the final size, so its Resize changes nothing.
        var begun = AfterADragToTheEdge(width, height);

        Assert.Equal(0, Likeness.Difference(begun, AfterADragToTheEdge(DesktopWorld.Width, DesktopWorld.Height)));

        // A block held at the edge moves the canvas on.
        PixelTexture AfterADragToTheEdge(int firstWidth, int firstHeight)
        {
            using var app = new DesktopWorld(firstWidth, firstHeight);
            app.Whole.OpenSample("SweetSorter");
            app.Resize(width, height);
            app.World.Step(2);
            // The way from the middle to the block scales with the height alone, not with the
            // width.
            var block = new Vector2(width / 2f, height / 2f) + (new Vector2(90, -200) * height / DesktopWorld.Height);
            app.Hold(block, block with { X = width - 2 });
            app.World.StepSeconds(0.3f);
            return app.Picture;
        }
    }
}
