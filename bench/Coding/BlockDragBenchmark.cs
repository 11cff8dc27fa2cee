using System.Diagnostics;
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Engine.Input;
using Programming;

namespace Bench.Coding;

/// <summary>
/// A strip of 40 blocks is dragged up and down over a program of 2,000, past one place to snap after the other, while as
/// much of it is in view as can be. No move may take more than 16 ms, and picking up and dropping no more than 33 ms each,
/// with the snapshot for undo and with writing the canvas into its record.
/// </summary>
[MemoryDiagnoser]
public class BlockDragBenchmark
{
    private const int HeldStrip = 20;
    private const int WarmUpFrames = 300;
    private const float Reach = 250;

    private readonly List<double> times = [];
    private CanvasWindow window = null!;
    private Vector2 grip;
    private float way;

    [GlobalSetup(Target = nameof(PickUpAndDrop))]
    public void ShowProgram()
    {
        window = new CanvasWindow();
        window.Open(CanvasWindow.MakeProgram(2000));
        var held = (IBlock)CanvasWindow.Canvas.SnapBlockWorld.GetAllSnapBlocks().ElementAt((HeldStrip * CanvasWindow.StripLength) + 1);
        var place = held.ViewEngineObject!.Transform.Position + new Vector3(0.75f, -0.2f, 0);
        CameraManager.Instance.ZoomTo(CameraManager.MaxZoom);
        CameraManager.Instance.CameraWorldPosition = place + new Vector3(10, 0, 0);
        for (var i = 0; i < 3; i++)
            window.RunFrame();

        var pixel = CameraManager.Instance.ProgrammingCamera.WorldToScreen(place);
        grip = new Vector2(pixel.X, pixel.Y);
        for (var i = 0; i < WarmUpFrames; i++)
            PickUpAndDrop();
        times.Clear();
    }

    [GlobalSetup(Target = nameof(Move))]
    public void PickUp()
    {
        ShowProgram();
        Measure(InputRecord.MousePressed(grip));
        for (var i = 0; i < WarmUpFrames; i++)
            Move();
        times.Clear();
    }

    [GlobalCleanup]
    public void CloseWindow()
    {
        times.Sort();
        Console.WriteLine($"// The longest of {times.Count} frames took {times[^1]:F1} ms, one in a hundred over {times[times.Count * 99 / 100]:F1} ms.");
        window.Dispose();
    }

    [Benchmark]
    public void Move()
    {
        way += 0.03f;
        Measure(InputRecord.MouseMoved(grip + new Vector2(0, Reach * MathF.Sin(way))));
    }

    [Benchmark]
    public void PickUpAndDrop()
    {
        Measure(InputRecord.MousePressed(grip));
        Measure(InputRecord.MouseMoved(grip + new Vector2(0, 20)));
        Measure(InputRecord.MouseReleased(grip));
    }

    private void Measure(InputRecord input)
    {
        window.World.Input.Push(input);
        var start = Stopwatch.GetTimestamp();
        window.RunFrame();
        times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
    }
}
