using System.Numerics;
using Coding.Tests.Model;
using Coding.Tests.Snap;
using Engine.Input;
using Engine.Ui;
using Modules.SnapSystem;
using Programming;

namespace Coding.Tests.Canvases;

/// <summary>Base of tests that look at the programming canvas and touch it: 1280 × 800 pixels that show 12.8 × 8 world units.</summary>
public abstract class CanvasTest : ProgramTest
{
    protected static readonly Vector2 Middle = new(640, 400);

    protected CanvasTest()
    {
        Camera.ToggleCamera(true);
        Camera.CameraWorldPosition = Vector3.Zero;
        World.Step(2);
    }

    protected static CameraManager Camera => CameraManager.Instance;

    /// <summary>The point of the canvas that lies under a pixel.</summary>
    protected static Vector2 PointUnder(Vector2 pixel)
    {
        var point = Camera.ProgrammingCamera.ScreenToWorld(new Vector3(pixel, 0));
        return new Vector2(point.X, point.Y);
    }

    /// <summary>The pixel that shows a point of the canvas.</summary>
    protected static Vector2 Pixel(float x, float y)
    {
        var pixel = Camera.ProgrammingCamera.WorldToScreen(new Vector3(x, y, 0));
        return new Vector2(pixel.X, pixel.Y);
    }

    /// <summary>Puts a block of one world unit on the canvas.</summary>
    protected static ISnapBlock AddBlock(float x, float y)
    {
        var block = new TestBlock("Block");
        Show(x, y, block);
        return block;
    }

    /// <summary>Joins the blocks and puts the first one there. Each can be held by its left end.</summary>
    internal static void Show(float x, float y, params TestBlock[] strip)
    {
        foreach (var block in strip)
        {
            var view = TestContentView.Show(block, SnapSystemFacade.RealSnapBlockWorld);
            var picture = view.ContentView!.RectTransform.Object;
            picture.AddComponent<Image>();
            picture.Layer = LayerManager.RenderLayer;
            CanvasHandler.Instance.CurrentProgrammingCanvasView.SetAsChild(view.Transform);
        }

        TestBlock.Join(strip);
        SnapSystemFacade.RealSnapBlockWorld.PositionAndPlaceStrip(strip[0].View!, new Vector2(x, y));
    }

    protected void Touch(params ReadOnlySpan<InputRecord> fingers)
    {
        foreach (var record in fingers)
            World.Input.Push(record);
        World.Step();
    }
}
