using System.Numerics;
using Engine.Input;
using Engine.Ui;
using Modules.SnapSystem;
using Pivra.Tests.Coding.Model;
using Pivra.Tests.Coding.Snap;
using Programming;

namespace Pivra.Tests.Coding.Canvas;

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

    /// <summary>Puts a block of one world unit on the canvas.</summary>
    protected static ISnapBlock AddBlock(float x, float y)
    {
        var block = new TestBlock("Block");
        var view = TestContentView.Show(block, SnapSystemFacade.RealSnapBlockWorld);
        view.ContentView!.RectTransform.Object.AddComponent<Image>();
        CanvasHandler.Instance.CurrentProgrammingCanvasView.SetAsChild(view.Transform);
        view.SetWorldPosition(new Vector2(x, y));
        return block;
    }

    protected void Touch(params ReadOnlySpan<InputRecord> fingers)
    {
        foreach (var record in fingers)
            World.Input.Push(record);
        World.Step();
    }
}
