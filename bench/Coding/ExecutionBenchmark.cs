using BenchmarkDotNet.Attributes;
using Engine.Objects;
using Modules.SnapSystem;
using Pivra;
using Programming;
using StandIns.Archives;

namespace Bench.Coding;

/// <summary>
/// Long loops over ten blocks that complete at once, without views or hooks: aim under 500 ns for a block, within 20 % of
/// that with 100 strips, no slice longer than 10 ms by more than one step, and garbage only for the thread of each pass.
/// </summary>
[MemoryDiagnoser]
public class ExecutionBenchmark
{
    private const int BlocksInLoop = 10;
    private const int Passes = 200_000;

    /// <summary>What runs a start block does nothing, so it serves for any block.</summary>
    private static readonly InstructionBlockDefinition Idle =
        new("Start", Category.FlowControl, BlockShape.Regular, [], false, 0, PaletteVisibilityMode.Always, 0, null);

    private int slices;
    private int longSlices;
    private Execution execution = null!;
    private ExecutionScope scope = null!;

    [Params(1, 100)]
    public int Strips { get; set; }

    [GlobalSetup]
    public void MakeProgram()
    {
        var world = new World(new WorldSetup { Resources = AppResources.Load() });
        App.Start(world, AppResources.ListBlueprints());
        ArchiveUtil.Register(world.Platform.NativeClasses);
        world.Scenes.LoadAdditive(ProgrammingScene.Name);

        scope = ExecutionEngine.Instance.RootScope;
        ExecutionEngine.Instance.RootScope.SetTemplate(ExecutionScopeTemplate.Create(Enumerable.Range(0, Strips).Select(_ => MakeStrip()), [], null));
        execution = ExecutionManager.Instance.SetNewRootExecution();
    }

    [GlobalCleanup]
    public void EndApp()
    {
        Console.WriteLine($"// {longSlices} of {slices} slices took over 10.05 ms: the machine was busy elsewhere, or their last step collected garbage");
        App.World.Dispose();
    }

    [Benchmark(OperationsPerInvoke = Passes * BlocksInLoop)]
    public void RunBlocks()
    {
        scope.Start(parentThread: null);
        while (scope.HasAnyActivities)
        {
            var start = App.World.Clock.ReadStopwatch();
            execution.RunForAWhile();
            slices++;
            if ((App.World.Clock.ReadStopwatch() - start).TotalMilliseconds > 10.05)
                longSlices++;
        }
    }

    private IInstructionBlock MakeStrip()
    {
        var start = Make("Start");
        var loop = Make("CountLoop");
        loop.FirstParameter.DefaultValueProvider.SetValue((float)(Passes / Strips));
        Join(start, "flow_out", loop);
        var last = Join(loop, "inner_start_0", BlockModelFactory.CreateInstruction(Idle));
        for (var i = 1; i < BlocksInLoop; i++)
            last = Join(last, "flow_out", BlockModelFactory.CreateInstruction(Idle));
        return start;
    }

    private static IInstructionBlock Make(string typeName) => (IInstructionBlock)BlockModelFactory.CreateBlock(typeName);

    private static IInstructionBlock Join(IInstructionBlock placed, string pointName, IInstructionBlock next)
    {
        SnapSystemFacade.AttachSnapPoint(next.AnchorSnapPoint!, placed.GetSnapPointByName(pointName)!);
        return next;
    }
}
