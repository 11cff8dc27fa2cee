using BenchmarkDotNet.Attributes;
using Engine.Objects;
using Modules.SnapSystem;
using Modules.SnapSystem.Engine;
using Modules.SnapSystem.Formula;
using Pivra.Tests.Coding.Snap;

namespace Bench.Coding;

/// <summary>
/// A program of 2,000 blocks in strips of 40: aim under 50 ms to connect and then measure it, and under 0.2 ms for one
/// more connection.
/// </summary>
[MemoryDiagnoser]
public class SnapBenchmark
{
    private readonly TestBlock added = TestBlock.Step("added", slots: 1);
    private TestBlock[][] program = [];

    [GlobalSetup(Target = nameof(ConnectOneMore))]
    public void ShowProgram()
    {
        program = MakeProgram();
        var world = World.CreateStepped();
        var canvas = new SnapBlockManager();
        foreach (var block in program.SelectMany(strip => strip).Append(added))
            canvas.AddView(world.CreateObject(block.Name()).AddComponent<SnapBlockView>(view => view.SnapBlock = block));
        ConnectAndMeasure();
    }

    [IterationSetup(Target = nameof(ConnectAndMeasure))]
    public void MakeBlocks() => program = MakeProgram();

    [Benchmark]
    public void ConnectAndMeasure()
    {
        foreach (var strip in program)
            TestBlock.Join(strip);
        Measure();
    }

    /// <summary>And part again.</summary>
    [Benchmark]
    public void ConnectOneMore()
    {
        TestBlock.Join(program[^1][^1], added);
        SnapModelLogic.DisconnectSet([added.In]);
    }

    private static TestBlock[][] MakeProgram() =>
        Enumerable.Range(0, 50).Select(_ => Enumerable.Range(0, 40).Select(i => TestBlock.Step("step", slots: 1)).ToArray()).ToArray();

    private void Measure()
    {
        var env = new NormalFormulaEnvironment();
        foreach (var point in program.SelectMany(strip => strip).SelectMany(block => block.SnapPoints))
            env.GetValueOf(point, SnapPointDimensionComponent.Depth);
    }
}
