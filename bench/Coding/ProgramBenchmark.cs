using BenchmarkDotNet.Attributes;
using Programming.Persistence;

namespace Bench.Coding;

/// <summary>From a program in memory to its first frame: aim under 100 ms for 300 blocks, and under 300 ms for 2,000.</summary>
[MemoryDiagnoser]
public class ProgramBenchmark
{
    private CanvasWindow window = null!;
    private PCanvas program = null!;

    [Params(300, 2000)]
    public int Blocks { get; set; }

    [GlobalSetup]
    public void OpenWindow()
    {
        window = new CanvasWindow();
        program = CanvasWindow.MakeProgram(Blocks);
    }

    [IterationCleanup]
    public void ClearCanvas()
    {
        CanvasWindow.Canvas.ClearCanvas();
        window.World.Step();
    }

    [GlobalCleanup]
    public void CloseWindow() => window.Dispose();

    [Benchmark]
    public void Show() => window.Show(program);
}
