/*
 * Puts strips of blocks on the visible canvas for tests of their views, and can photograph the
 * result. Show places a strip through the deserializer, settles the flavours and returns the view
 * of the first block. ViewOf finds the view of a block that is already shown.
 */
using System.Numerics;
using Coding.Tests.Model;
using Engine.Cameras;
using Engine.Drawing;
using Programming;
using Programming.Persistence;

namespace Coding.Tests.Views;

/// <summary>Base of tests that look at blocks on the canvas.</summary>
public abstract class ViewTest : ProgramTest
{
    private const float PixelsPerUnit = 100;
    private const float Margin = 0.1f;

    private static readonly Color Table = Color.FromHex("#ece2cf");

    protected static IProgrammingCanvasView Canvas => CanvasHandler.Instance.CurrentProgrammingCanvasView;

    /// <summary>
    /// Throws for a block that is not on the canvas yet, so Show has to come first.
    /// </summary>
    protected static BlockView ViewOf(IBlock block) => (BlockView)block.View!.ContentView!;

    /// <summary>Puts a strip on the canvas, with its upper left corner there.</summary>
    protected static BlockView Show(IBlock first, float x = 0, float y = 0)
    {
        ProjectDeserializer.InstanceForVisibleCanvas.CreateAndPlaceStrip(first, new Vector2(x, y), Canvas);
        // Marking everything dirty and updating at once settles the flavours before the view is
        // returned, without waiting for a frame.
        ValueFlavourManager.Instance.Updater.MarkAllAsDirty();
        ValueFlavourManager.Instance.UpdateFlavours();
        return ViewOf(first);
    }

    /// <summary>All that is on the canvas, at one pixel to the canvas unit.</summary>
    protected PixelTexture TakePicture()
    {
        World.Step();
        var seen = Canvas.CalculateCanvasContentWorldBounds();
        // The margin counts on both sides, so 0.2 units, or 20 pixels, are added each way.
        var size = new Vector2(seen.Size.X, seen.Size.Y) + new Vector2(2 * Margin);
        var camera = World.CreateObject("Photographer").AddComponent<Camera>(made =>
        {
            (made.Enabled, made.ClearColor, made.Layers) = (false, Table, 1u << LayerManager.RenderLayer);
            (made.OrthographicSize, made.Aspect) = (size.Y / 2, size.X / size.Y);
        });
        camera.Transform.Position = seen.Center with { Z = -10 };
        // The background stays off afterwards, leaving the camera's clear colour behind the
        // blocks.
        World.FindComponent<BackgroundHandler>()!.Object.SetActive(false);
        return World.Display.Capture(camera, (int)MathF.Round(size.X * PixelsPerUnit), (int)MathF.Round(size.Y * PixelsPerUnit));
    }
}
