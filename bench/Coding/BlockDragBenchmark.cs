using System.Diagnostics;
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Engine.Input;

namespace Bench.Coding;

/// <summary>
/// A strip of 40 blocks is dragged over a program of 2,000, past one place to snap after the other: no frame may take more
/// than 16 ms.
/// </summary>
[MemoryDiagnoser]
public class BlockDragBenchmark
{
    private static readonly Vector2 Grip = new(250, 600);
    private static readonly Vector2 Reach = new(500, 250);

    private readonly List<double> times = [];
    private CanvasWindow window = null!;
    private float way;

    [GlobalSetup]
    public void PickUpStrip()
    {
        window = new CanvasWindow();
        window.Show(CanvasWindow.MakeProgram(2000));
        window.World.Input.Push(InputRecord.MouseMoved(Grip));
        window.World.Input.Push(InputRecord.MousePressed(Grip));
        window.RunFrame();
        for (var i = 0; i < 300; i++)
            Drag();
        times.Clear();
    }

    [GlobalCleanup]
    public void CloseWindow()
    {
        times.Sort();
        Console.WriteLine($"// of {times.Count} frames, the longest took {times[^1]:F1} ms, one in a hundred more than {times[times.Count * 99 / 100]:F1} ms");
        window.Dispose();
    }

    [Benchmark]
    public void Drag()
    {
        way += 0.03f;
        var (x, y) = MathF.SinCos(way);
        window.World.Input.Push(InputRecord.MouseMoved(Grip + (Reach * new Vector2(1 - y, x - (way % 1)) / 2)));

        var start = Stopwatch.GetTimestamp();
        window.RunFrame();
        times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
    }
}
