/*
 * Times dragging a strip over a full canvas, with moves measured apart from picking up and
 * dropping. ShowProgram builds 50 strips and one more to hold, then works out the pixel at which
 * the pointer grips it. PickUp does the same and also presses the mouse, so that Move runs with
 * the strip in hand throughout. The benchmarks share the held pixel, and drawing hangs on the
 * world's drawing phase, so it counts in the time of the frames.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using BenchmarkDotNet.Attributes;
using Engine.Drawing;
using Engine.Input;
using Engine.Objects;
using Engine.Platform;
using Modules.SnapSystem;
using Pivra;
using Programming;
using Programming.Persistence;
using StandIns.Archives;

namespace Bench.Coding;

/// <summary>
/// A strip of 40 blocks is dragged over 2,000 others, of which as many are in view as can be, at 1280 × 800. Aims: under
/// 16 ms for a move, whether or not the preview changes with it, and under 50 ms each for picking up and dropping.
/// </summary>
[MemoryDiagnoser]
public class DragBenchmark
{
    private const int Strips = 50;
    private const int BlocksInStrip = 40;
    private const float RowHeight = 2.2f;
    private const int MovesToRow = 4;

    private static readonly Vector2 Size = new(1280, 800);

    private World world = null!;
    private Vector2 held;
    /// <summary>
    /// Places handed out so far, which NextPlace turns into a cycle of 24: the pointer is at the
    /// held pixel at 0, 12 / 4 = 3 rows away at 12, and back at 24. The factor Size.Y / (2 ×
    /// MaxZoom) turns canvas units into pixels, so it holds only while the camera stays at MaxZoom.
    /// </summary>
    private int moves;

    /// <summary>The pointer goes up and down over a few rows: at each of them the others make room for the strip.</summary>
    private Vector2 NextPlace => held + new Vector2(0, (12 - Math.Abs((moves++ % 24) - 12)) * RowHeight / MovesToRow * Size.Y / (2 * CameraManager.MaxZoom));

    [GlobalSetup(Target = nameof(PickUpAndDrop))]
    public void ShowProgram()
    {
        world = World.CreateStepped(new WorldSetup { Resources = AppResources.Load(), Random = new Random(1) });
        App.Start(world);
        ArchiveUtil.Register(world.Platform.NativeClasses);
        world.Screen = new Screen((int)Size.X, (int)Size.Y, 96);
        world.Scenes.LoadAdditive(ProgrammingScene.Name);
        CameraManager.Instance.ToggleCamera(true);
        CameraManager.Instance.ZoomTo(CameraManager.MaxZoom);
        CameraManager.Instance.CameraWorldPosition = Vector3.Zero;

        // The rows run from -25 to 24, which puts the strips at Y from -55 to 52.8, around the
        // camera at zero.
        for (var row = 0; row < Strips; row++)
            ShowStrip(new Vector2(-30, (row - (Strips / 2)) * RowHeight));
        // The held strip starts at Y 1.1, halfway between the rows at 0 and 2.2, and 20 units
        // further right than the others.
        var strip = ShowStrip(new Vector2(-10, RowHeight / 2));
        DrawFrames();

        // The grip lies slightly inside the first block. It is converted to a pixel only now,
        // since that depends on the camera's zoom and position set above.
        var handle = strip.ViewEngineObject!.Transform.Position + new Vector3(0.75f, -0.2f, 0);
        var pixel = CameraManager.Instance.ProgrammingCamera.WorldToScreen(handle);
        held = new Vector2(pixel.X, pixel.Y);
    }

    [GlobalSetup(Target = nameof(Move))]
    public void PickUp()
    {
        ShowProgram();
        world.PressMouse(held);
    }

    [GlobalCleanup]
    public void EndApp() => App.End();

    [Benchmark]
    public void Move() => world.MoveMouse(NextPlace);

    [Benchmark]
    public void PickUpAndDrop()
    {
        world.PressMouse(held);
        world.MoveMouse(held + new Vector2(0, 20));
        // Releasing at the pixel of the press lets the next run grip the strip at the same place.
        world.ReleaseMouse(held);
    }

    private static IBlock ShowStrip(Vector2 position)
    {
        var blocks = Enumerable.Range(0, BlocksInStrip).Select(_ => BlockModelFactory.CreateBlock("WaitForTime")).ToArray();
        // Each block from the second on hangs its anchor on the flow-out point of the one before,
        // so placing the first block below places the whole strip.
        for (var i = 1; i < blocks.Length; i++)
            SnapSystemFacade.AttachSnapPoint(blocks[i].AnchorSnapPoint!, blocks[i - 1].GetSnapPointByName(BlockModelFactory.FlowOutSnapPointName)!);

        ProjectDeserializer.InstanceForVisibleCanvas.CreateAndPlaceStrip(blocks[0], position, CanvasHandler.Instance.CurrentProgrammingCanvasView);
        return blocks[0];
    }

    private void DrawFrames()
    {
        var (width, height) = ((int)Size.X, (int)Size.Y);
        // Four bytes a pixel make rows of 5,120 bytes and a frame of 4,096,000, outside the
        // managed heap.
        var frame = new PixelBuffer(Marshal.AllocHGlobal(width * height * 4), width, height, width * 4);
        world.Phases.Drawing += () =>
        {
            if (world.Display.IsOutdated)
                world.Display.Draw(frame);
        };
        world.Step(10);
    }
}
