/*
 * Measures what it costs to connect a program's blocks and then evaluate the depth of every snap
 * point. ConnectAndMeasure gets 50 strips of 40 unconnected blocks from MakeBlocks before each
 * iteration. ConnectOneMore works instead on one program that ShowProgram has connected and given
 * views on a canvas, and it undoes its own connection so that each call finds the same state.
 */
using BenchmarkDotNet.Attributes;
using Engine.Objects;
using Modules.SnapSystem;
using Modules.SnapSystem.Engine;
using Modules.SnapSystem.Formula;
using Pivra;
using Programming;

namespace Bench.Coding;

/// <summary>
/// A program of 2,000 blocks in strips of 40: aim under 50 ms to connect and then measure it, and under 0.2 ms for one
/// more connection.
/// </summary>
[MemoryDiagnoser]
public class SnapBenchmark
{
    private readonly IInstructionBlockDefinition wait =
        BlockTable.Load(AppResources.Load()).OfType<IInstructionBlockDefinition>().Single(definition => definition.TypeName == "WaitForTime");

    private IInstructionBlock added = null!;
    private IInstructionBlock[][] program = [];

    [GlobalSetup(Target = nameof(ConnectOneMore))]
    public void ShowProgram()
    {
        // The iteration setup is bound to ConnectAndMeasure, so this setup has to make the blocks
        // itself.
        MakeBlocks();
        added = MakeBlock();
        var world = World.CreateStepped();
        var canvas = new SnapBlockManager();
        foreach (var block in program.SelectMany(strip => strip).Append(added))
            canvas.AddView(world.CreateObject(block.Name()).AddComponent<SnapBlockView>(view => view.SnapBlock = block));
        ConnectAndMeasure();
    }

    /// <summary>
    /// The blocks must be new each time, since ConnectAndMeasure leaves the former ones connected
    /// and would otherwise attach what is attached already.
    /// </summary>
    [IterationSetup(Target = nameof(ConnectAndMeasure))]
    public void MakeBlocks() => program = Enumerable.Range(0, 50).Select(_ => Enumerable.Range(0, 40).Select(_ => MakeBlock()).ToArray()).ToArray();

    [Benchmark]
    public void ConnectAndMeasure()
    {
        foreach (var strip in program)
        {
            // Starts at 1 because the first block has none before it: 39 connections a strip,
            // 1,950 in all.
            for (var i = 1; i < strip.Length; i++)
                Connect(strip[i], strip[i - 1]);
        }

        Measure();
    }

    /// <summary>And part again.</summary>
    [Benchmark]
    public void ConnectOneMore()
    {
        Connect(added, program[^1][^1]);
        SnapModelLogic.DisconnectSet([added.AnchorSnapPoint!]);
    }

    private static void Connect(IBlock block, IBlock before) =>
        SnapSystemFacade.AttachSnapPoint(block.AnchorSnapPoint!, before.GetSnapPointByName(BlockModelFactory.FlowOutSnapPointName)!);

    private IInstructionBlock MakeBlock() => BlockModelFactory.CreateInstruction(wait);

    private void Measure()
    {
        var env = new NormalFormulaEnvironment();
        foreach (var point in program.SelectMany(strip => strip).SelectMany(block => block.SnapPoints))
            env.GetValueOf(point, SnapPointDimensionComponent.Depth);
    }
}
